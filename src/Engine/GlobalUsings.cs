global using System.Collections;
global using System.Diagnostics.CodeAnalysis;
