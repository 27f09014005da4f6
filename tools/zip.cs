// Puts a folder into a zip, with the right of its programs to be opened: dotnet run tools/zip.cs -- FOLDER OUT.zip
using System.IO.Compression;

File.Delete(args[1]);
ZipFile.CreateFromDirectory(args[0], args[1], CompressionLevel.Optimal, includeBaseDirectory: true);
