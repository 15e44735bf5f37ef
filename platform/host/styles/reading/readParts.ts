/*
 * Fills one part of a style at a time from the material handed over, each reader returning a
 * document that the next can build on. Logos and pictures share one path: a file is taken in,
 * looked at, stored in the style's folder and then entered by an edit. Colours come from texts and
 * from the logos already in the document, so the logo part has to be read before them.
 */
import { readFile } from 'node:fs/promises'
import type { StyleDocument, StyleEdit } from 'renderer/bridge'
import { logoKindFromAspect } from 'renderer/style/document'
import { contentOf, type TakenFile, takeInFile } from '../../server/files/takeInFile'
import { editedStyle } from '../edits/editedStyle'
import { type FontAtHand, fontsIn, takeLogo } from '../logos/takeLogo'
import { type MeasuredPicture, measurePicture } from '../pictures'
import type { StyleFolder } from '../StyleFolder'
import { colorsIn } from './colorsIn'
import { type Material, textOf } from './Material'
import type { StylePart } from './parts'
import { readTypography } from './readTypography'
import { withFoundColors } from './withFoundColors'

type PartReader = (
  document: StyleDocument,
  material: readonly Material[],
  folder: StyleFolder,
) => Promise<StyleDocument>

/**
 * Applied before anything is opened, so a file that turns out to be unreadable still uses up a
 * place.
 */
const mostLogos = 6
const mostPictures = 12

/** The style with what the material says about one of its parts. What it has already stays. */
export const readPart: Readonly<Record<StylePart, PartReader>> = {
  logo: (document, material, folder) =>
    withPictures(document, material.filter(({ kind }) => kind === 'logo').slice(0, mostLogos), folder, {
      folder: 'logos',
      // Typography comes after logos in `styleParts`, so fonts handed over along with a logo
      // aren't in the document yet and are added from the material.
      take: (file) => takeLogo(file, [...fontsIn(document, folder), ...fontsAmong(material)]),
      // Without both sides, or with one of 0, there is no aspect to judge by and the edit names no
      // kind.
      edit: (file, { width, height }) => ({
        op: 'logoAdd',
        file,
        ...(width && height && { kind: logoKindFromAspect(width / height) }),
      }),
    }),

  colors: async (document, material, folder) => {
    // Logos are skipped here because `colorsOfLogos` reads them from the document; otherwise their
    // colours would count twice.
    const said = await Promise.all(
      material.map(async (file) =>
        file.kind === 'logo' ? [] : colorsIn(await textOf(file)).map((color) => ({ ...color, source: file.name })),
      ),
    )
    return withFoundColors(document, [...said.flat(), ...(await colorsOfLogos(document, folder))])
  },

  typography: readTypography,

  imagery: (document, material, folder) =>
    withPictures(document, material.filter(({ kind }) => kind === 'picture').slice(0, mostPictures), folder, {
      folder: 'images',
      take: async (file) => ({ file, picture: measurePicture(file.name, await contentOf(file)) }),
      edit: (file) => ({ op: 'imageryImageAdd', file }),
    }),
}

/** What logos are painted in. Black and white are in most of them, and in few brands. */
async function colorsOfLogos({ logo: { logos } }: StyleDocument, folder: StyleFolder) {
  const all = logos.map(async ({ file, name, colors }) => {
    // A drawing is searched again for how often it uses each colour. Other pictures, and drawings
    // that can't be read, fall back on the colours kept with the logo, at one use each.
    const drawn = file.endsWith('.svg') && (await folder.read(file).catch(() => undefined))
    const painted = drawn ? colorsIn(drawn.toString('utf8')) : (colors ?? []).map((hex) => ({ hex, uses: 1 }))
    return painted.filter(({ hex }) => !/^#(?:0{6}|f{6})$/.test(hex)).map((color) => ({ ...color, source: name }))
  })
  return (await Promise.all(all)).flat()
}

const fontsAmong = (material: readonly Material[]): readonly FontAtHand[] =>
  material.flatMap(({ kind, name, path }) => (kind === 'font' ? { name, content: () => readFile(path) } : []))

interface PicturePlace {
  readonly folder: string
  readonly take: (file: TakenFile) => Promise<{ readonly file: TakenFile; readonly picture: MeasuredPicture }>
  readonly edit: (file: string, picture: MeasuredPicture) => StyleEdit
}

async function withPictures(
  document: StyleDocument,
  pictures: readonly Material[],
  folder: StyleFolder,
  place: PicturePlace,
): Promise<StyleDocument> {
  let result = document
  // One after the other, since each edit starts from the document that the last one left.
  for (const { name, path } of pictures) {
    const taken = await takeInFile(path, name)
      .then(place.take)
      // One that can't be read keeps nothing from the others.
      .catch(() => undefined)
    if (!taken) continue
    // Outside the `catch` above: a file that can't be stored ends the whole part, while one that
    // can't be read is passed over.
    const file = await folder.take(taken.file, place.folder)
    result = editedStyle(result, place.edit(file, taken.picture), taken.picture)
  }
  return result
}
