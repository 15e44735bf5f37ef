/*
 * Turns the fonts sent with a message into a change that can be laid over a design's typefaces.
 * Each file is read, unpacked and kept on the shelf, and its fonts are gathered by family in the
 * order they came. The message is then searched for families named for headlines or text, and what
 * is left fills the open places. The result holds this choice, so `setIn` reads no files.
 */
import type { FontFile } from 'renderer/bridge'
import { fontVariants, shownWeight } from 'renderer/style/document'
import type { TypefacePair } from '../../design/plan/DesignPlan'
import { learnFont } from '../../design/typefaces'
import type { Shelf, Store } from '../../store/Store'
import { messageSheet } from '../reading/messageSheet'
import { type MainFace, typefacesIn } from '../reading/typefacesIn'
import { readFonts, unpackedFont } from './fontFacts'
import { isSameFamily } from './fontNames'

interface AttachedTypefaces {
  /** A design's typefaces with these in their places. */
  readonly setIn: (now: TypefacePair) => TypefacePair
  readonly unread: readonly string[]
}

/** Fonts that came along with a message, for the texts that it names them for; else the first for headlines and the next for the text. */
export async function attachedTypefaces(
  store: Store,
  shelf: Shelf,
  fonts: readonly { readonly file: string; readonly name: string }[],
  message: string,
): Promise<AttachedTypefaces> {
  const families = new Map<string, readonly FontFile[]>()
  const unread: string[] = []
  for (const { file, name } of fonts) {
    const read = await readFonts(name, store.readFile(shelf, file)).catch(() => [])
    if (read.length === 0) unread.push(name)
    for (const { family, content, weight, style, range } of read) {
      // For a single font `content` is still as it was sent, perhaps compressed, so it is unpacked
      // before it is kept as ttf.
      const kept = await store.keepFile(shelf, await unpackedFont(Buffer.from(content)), 'ttf')
      learnFont(kept, store.filePath(shelf, kept))
      families.set(family, [...(families.get(family) ?? []), { file: kept, weight, style, range }])
    }
  }
  const named = typefacesIn(messageSheet(message))
  const namedFor = (face: MainFace) => {
    const said = named.find(({ faces }) => faces.includes(face))
    // Undefined also when the message names a family that wasn't sent; the place then goes to a
    // free one.
    return said && [...families.keys()].find((family) => isSameFamily(family, said.family))
  }
  const [display, body] = [namedFor('display'), namedFor('body')]
  const free = [...families.keys()].filter((family) => family !== display && family !== body)
  // Headlines pick first: a lone family that the message doesn't name goes there, and the text
  // keeps the typeface it had.
  const chosen = { display: display ?? free.shift(), text: body ?? free.shift() }
  const weightOf = (family: string, wanted: number) => shownWeight(families.get(family) ?? [], wanted)
  return {
    unread,
    setIn: (now) => ({
      ...now,
      ...(chosen.display && { display: chosen.display }),
      ...(chosen.text && { text: chosen.text }),
      letters: {
        ...now.letters,
        ...(chosen.display && { display: { ...now.letters?.display, weight: weightOf(chosen.display, 700) } }),
        ...(chosen.text && { text: { ...now.letters?.text, weight: weightOf(chosen.text, 400) } }),
      },
      files: {
        ...now.files,
        ...Object.fromEntries([...families].map(([family, files]) => [family, fontVariants(files)])),
      },
    }),
  }
}
