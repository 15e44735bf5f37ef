import type { ModuleFile } from '../../../module/files'
import type { Host } from '../../../module/Host'
import { LetterFonts } from '../../../text/fonts/LetterFonts'
import { unpackFont } from '../../../text/fonts/unpackFont'
import { FontTool } from './FontTool'
import { type LiveText, liveTextIn } from './liveText'

type Files = Pick<Host, 'readModuleFile'>
type Fonts = readonly Uint8Array[]

const keptSets = 50

/** Sets of fonts by what they were made for, the latest last. Drawings are rendered again and again. */
const made = new Map<string, Promise<Fonts>>()
const ready = new Map<string, Fonts>()

/** The fonts for a drawing's live texts, each with the letters that are in them. */
export async function fontsFor(files: Files, drawing: string): Promise<Fonts> {
  const text = liveTextIn(drawing)
  if (!text) return []
  const key = JSON.stringify(text)
  const making = made.get(key) ?? makeFonts(files, text)
  made.set(key, making)
  try {
    ready.set(key, await making)
  } catch {
    // The drawing is seen without its texts, and has them the next time.
    made.delete(key)
  }
  for (const sets of [made, ready]) for (const old of [...sets.keys()].slice(0, -keptSets)) sets.delete(old)
  return ready.get(key) ?? []
}

/** The same for an answer that can't wait, once they have been made. */
export function fontsAtHand(drawing: string): Fonts {
  const text = liveTextIn(drawing)
  return (text && ready.get(JSON.stringify(text))) ?? []
}

/** Fonts that somebody has brought, as a drawing's live texts need them. */
export async function cutFor(files: Files, drawing: string, brought: Fonts): Promise<Fonts> {
  const text = liveTextIn(drawing)
  if (!text || brought.length === 0) return []
  const tool = await openTool(files)
  return brought.flatMap((font) => text.weights.map((weight) => tool.cut(font, text.letters, weight, text.isMixed)))
}

async function makeFonts(files: Files, text: LiveText): Promise<Fonts> {
  const read = async (file: ModuleFile) => unpackFont(await files.readModuleFile(file))
  const letterFonts = new LetterFonts((file) => files.readModuleFile(file))
  const [tool] = await Promise.all([openTool(files), letterFonts.prepare(text.letters)])
  const cut = async (file: ModuleFile, weights = text.weights) => {
    const font = await read(file)
    return weights.map((weight) => tool.cut(font, text.letters, weight, text.isMixed))
  }
  const fonts = await Promise.all([
    cut('inter'),
    ...(text.isSlanted ? [cut('interItalic')] : []),
    // That typeface has Greek and Cyrillic itself.
    ...letterFonts.filesFor(text.letters).flatMap((file) => (file.startsWith('letters/inter/') ? [] : cut(file))),
    ...text.families.map((family) => typeface(files, family).then((found) => Promise.all(found.map(read)))),
    ...(/\p{Extended_Pictographic}/u.test(text.letters) ? [read('emojiShapes').then((font) => [font])] : []),
  ])
  return fonts.flat()
}

let opening: Promise<FontTool> | undefined

function openTool(files: Files): Promise<FontTool> {
  opening ??= files
    .readModuleFile('fontTool')
    .then((bytes) => WebAssembly.instantiate(bytes))
    .then(({ instance }) => new FontTool(instance))
  opening.catch(() => {
    opening = undefined
  })
  return opening
}

interface TypefaceList {
  readonly assets: readonly {
    readonly payload: {
      readonly typeface: { readonly name: string; readonly fonts: readonly { readonly uri: string }[] }
    }
  }[]
}

/** The files of a typeface that editors offer; none where there are no such files. */
async function typeface(files: Files, family: string): Promise<readonly ModuleFile[]> {
  try {
    const list: TypefaceList = JSON.parse(
      new TextDecoder().decode(await files.readModuleFile('typefaces/content.json')),
    )
    const found = list.assets.find(({ payload }) => payload.typeface.name === family)?.payload.typeface.fonts ?? []
    return found.map(({ uri }): ModuleFile => `typefaces/fonts/${uri.slice(uri.lastIndexOf('/') + 1)}`)
  } catch {
    return []
  }
}
