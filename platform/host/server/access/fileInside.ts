import { realpath } from 'node:fs/promises'
import { join, sep } from 'node:path'

/** The decoded segments of an address's path, or nothing when one of them could lead anywhere but down. */
export function safeSegments(path: string): readonly string[] | undefined {
  try {
    const segments = path.split('/').map(decodeURIComponent)
    return segments.every(isSafeName) ? segments : undefined
  } catch {
    return undefined
  }
}

// biome-ignore lint/suspicious/noControlCharactersInRegex: control characters are what it looks for.
export const isSafeName = (name: string) => !/^\.{0,2}$|[/\\:\u0000-\u001f]/.test(name)

/** The existing file that an address's path means inside a folder, links followed; nothing when it is missing or lies outside. */
export async function fileInside(folder: string, path: string): Promise<string | undefined> {
  const segments = safeSegments(path)
  if (!segments) return undefined
  try {
    const [root, file] = await Promise.all([realpath(folder), realpath(join(folder, ...segments))])
    return file.startsWith(root + sep) ? file : undefined
  } catch {
    return undefined
  }
}
