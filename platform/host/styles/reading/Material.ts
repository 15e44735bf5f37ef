import { readFile, stat } from 'node:fs/promises'
import { basename } from 'node:path'
import { extensionOf, mediaTypeOf } from '../../server/files/mediaTypes'
import { filesOf } from '../../store/handedFiles'
import type { StoredAttachment } from '../../store/records'
import { readFonts } from '../fonts/fontFacts'
import { messageSheet } from './messageSheet'

/** A file from which a style may learn something. */
export interface Material {
  readonly name: string
  readonly path: string
  readonly kind: 'logo' | 'picture' | 'font' | 'text'
  /** What the person wrote in place of a file. */
  readonly words?: string
}

const mostFiles = 60
const longestText = 2_000_000
const texts = ['css', 'scss', 'html', 'htm', 'svg']
const notes = ['txt', 'md']
const logoWords = /logo|wordmark|symbol|monogram|lockup|brandmark|\bmark\b/i

/** A drawing that lies in a folder may be anything; one that is handed over by itself is a logo. */
function kindOf(name: string, isAlone: boolean): Material['kind'] | undefined {
  const ending = extensionOf(name)
  const isDrawing = ending === 'svg'
  if (mediaTypeOf(name).startsWith('font/')) return 'font'
  if (mediaTypeOf(name).startsWith('image/')) {
    if (logoWords.test(name) || (isDrawing && isAlone)) return 'logo'
    return isDrawing ? 'text' : 'picture'
  }
  return texts.includes(ending) || notes.includes(ending) ? 'text' : undefined
}

/** What was handed over with a message, folders opened. `pathOf` tells where the design's own copy of a file lies. */
export async function materialOf(
  attachments: readonly StoredAttachment[],
  pathOf: (file: string) => string,
): Promise<readonly Material[]> {
  const files = await Promise.all(
    attachments.map(async ({ name, file, path }) => {
      if (file) return [{ name, path: pathOf(file), isAlone: true }]
      const inside = path ? await filesOf(path).catch(() => []) : []
      return inside.map((each) => ({ name: basename(each), path: each, isAlone: false }))
    }),
  )
  return files
    .flat()
    .flatMap(({ name, path, isAlone }) => {
      const kind = kindOf(name, isAlone)
      return kind ? [{ name, path, kind }] : []
    })
    .slice(0, mostFiles)
}

/** The names of files that were handed over and say nothing to anybody here. */
export async function unreadAmong(
  attachments: readonly StoredAttachment[],
  material: readonly Material[],
): Promise<readonly string[]> {
  const names = attachments.flatMap(({ file, name }) => (file && !kindOf(name, true) ? name : []))
  const fonts = material.map(async ({ kind, name, path }) => {
    if (kind !== 'font') return []
    return readFonts(name, await readFile(path)).then(
      () => [],
      () => name,
    )
  })
  return [...names, ...(await Promise.all(fonts)).flat()]
}

/** The words of a style sheet, a page or a drawing; none of what is too long to be one. Notes are read as a message. */
export async function textOf({ name, path, words }: Material): Promise<string> {
  if (words !== undefined) return words
  const ending = extensionOf(name)
  if (![...texts, ...notes].includes(ending) || (await stat(path)).size > longestText) return ''
  const text = await readFile(path, 'utf8')
  return notes.includes(ending) ? messageSheet(text) : text
}
