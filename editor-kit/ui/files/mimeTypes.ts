/** By which ending a file is offered; other types have none that the editor knows. */
export const mimeTypeExtensions: Readonly<Record<string, string>> = {
  'image/png': 'png',
  'image/jpeg': 'jpeg',
  'image/webp': 'webp',
  'image/x-tga': 'tga',
  'image/svg+xml': 'svg',
  'audio/wav': 'wav',
  'video/mp4': 'mp4',
  'video/quicktime': 'mov',
  'video/webm': 'webm',
  'video/matroska': 'mkv',
  'application/octet-stream': 'bin',
  'application/pdf': 'pdf',
  'application/zip': 'zelvan',
  'text/plain;charset=UTF-8': 'zelvan',
}

/** What web views and operating systems also call a type. */
export const mimeTypeAliases: Readonly<Record<string, string>> = {
  'video/x-matroska': 'video/matroska',
  'application/x-zip-compressed': 'application/zip',
  'audio/mp4': 'audio/x-m4a',
  'audio/x-wav': 'audio/wav',
}

export const extensionForMimeType = (type: string): string => mimeTypeExtensions[type] ?? 'unknown'

const largeTypes = new Set(['video/mp4', 'video/quicktime', 'application/zip'])

/** Files that the engine reads in parts, rather than holding them in memory. */
export const isOpfsEligibleMimeType = (type: string): boolean => largeTypes.has(type)
