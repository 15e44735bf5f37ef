import { realpath } from 'node:fs/promises'
import { join, sep } from 'node:path'
import { isSafeName } from 'basics/words'

/** The decoded segments of an address's path, or nothing when one of them could lead anywhere but down. */
export function safeSegments(path: string): readonly string[] | undefined {
  try {
    const segments = path.split('/').map(decodeURIComponent)
    return segments.every(isSafeName) ? segments : undefined
  } catch {
    return undefined
  }
}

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
