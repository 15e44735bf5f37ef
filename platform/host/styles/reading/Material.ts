import { readFile, stat } from 'node:fs/promises'
import { basename } from 'node:path'
import { extensionOf, mediaTypeOf } from '../../server/files/mediaTypes'
import { filesOf } from '../../store/handedFiles'
import type { StoredAttachment } from '../../store/records'
import { wordsOfPdf } from '../../workers'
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
const largestPdf = 100_000_000
const texts = ['css', 'scss', 'html', 'htm', 'svg']
const notes = ['txt', 'md', 'pdf']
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
  const isRead = async (file: Material) => {
    if (file.kind === 'font') return readFonts(file.name, await readFile(file.path)).catch(() => undefined)
    return extensionOf(file.name) !== 'pdf' || (await wordsOf(file)).trim()
  }
  const others = material.map(async (file) => ((await isRead(file)) ? [] : file.name))
  return [...names, ...(await Promise.all(others)).flat()]
}

/** What a style sheet, a page or a drawing says. Notes and guidelines are read as a message. */
export async function textOf(file: Material): Promise<string> {
  if (file.words !== undefined) return file.words
  const words = await wordsOf(file)
  return notes.includes(extensionOf(file.name)) ? messageSheet(words) : words
}

/** None of what is too long to be read. */
async function wordsOf({ name, path }: Pick<Material, 'name' | 'path'>): Promise<string> {
  const ending = extensionOf(name)
  const isPdf = ending === 'pdf'
  if (![...texts, ...notes].includes(ending) || (await stat(path)).size > (isPdf ? largestPdf : longestText)) return ''
  return isPdf ? wordsOfPdf(await readFile(path)).catch(() => '') : readFile(path, 'utf8')
}
