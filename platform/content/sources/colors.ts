/*
 * Offers the colour palette as a content source. Rows of names, hex values and labels are turned
 * into sRGB assets, and two colours for print follow them, one in CMYK and one as a spot colour.
 * All of them pass through the same small helper, so their ids are formed alike.
 */
import { rgbaOf } from 'basics/colors'
import type { AssetColor } from 'editor-kit/module'
import { type ContentAsset, type ContentSource, label } from '../ContentSource'

const id = 'zv.zelvan.color.palette'

/** From light to dark in rows of four: greys, warm, cold and growing colours. */
const swatches: readonly (readonly [name: string, hex: string, en: string, de: string])[] = [
  ['white', '#ffffff', 'White', 'Weiß'],
  ['mist', '#e7e9ee', 'Mist', 'Nebel'],
  ['slate', '#6b7280', 'Slate', 'Schiefer'],
  ['ink', '#17181c', 'Ink', 'Tinte'],
  ['sand', '#f4e9d8', 'Sand', 'Sand'],
  ['apricot', '#ffc48c', 'Apricot', 'Aprikose'],
  ['sun', '#ffc629', 'Sun', 'Sonne'],
  ['tangerine', '#ff8a1f', 'Tangerine', 'Mandarine'],
  ['blush', '#ffd7dc', 'Blush', 'Rosé'],
  ['coral', '#ff5a4f', 'Coral', 'Koralle'],
  ['cherry', '#c8201f', 'Cherry', 'Kirsche'],
  ['brick', '#7d2a1e', 'Brick', 'Ziegel'],
  ['sky', '#bfe3ff', 'Sky', 'Himmel'],
  ['azure', '#2b8cff', 'Azure', 'Azur'],
  ['cobalt', '#2347d9', 'Cobalt', 'Kobalt'],
  ['midnight', '#14204a', 'Midnight', 'Mitternacht'],
  ['mint', '#c9f2dc', 'Mint', 'Minze'],
  ['leaf', '#34b26a', 'Leaf', 'Blatt'],
  ['fir', '#0e7a5f', 'Fir', 'Tanne'],
  ['lilac', '#d9c8ff', 'Lilac', 'Flieder'],
  ['violet', '#8a4dff', 'Violet', 'Violett'],
  ['plum', '#4b1d5c', 'Plum', 'Pflaume'],
]

/**
 * Takes the colour ready made, in whichever colour space it is described, and adds the source's id
 * before the name: white becomes zv.zelvan.color.palette.white.
 */
const asset = (name: string, texts: ContentAsset['label'], color: AssetColor): ContentAsset => ({
  id: `${id}.${name}`,
  label: texts,
  payload: { color },
})

/**
 * The order of the assets is that of the swatches, then the print colours: 22 and 2 make 24. CMYK
 * parts run from 0 to 1, so k: 1 is full black. The spot colour is identified by its name and
 * reference, and its CMYK representation describes how it looks where that ink is not at hand.
 */
export const colors: ContentSource = {
  id,
  assets: [
    ...swatches.map(([name, hex, en, de]) =>
      asset(name, label(en, de), {
        colorSpace: 'sRGB',
        ...rgbaOf(hex),
      }),
    ),
    asset('print-black', label('Print black', 'Druckschwarz'), { colorSpace: 'CMYK', c: 0, m: 0, y: 0, k: 1 }),
    asset('signal-red', label('Signal red', 'Signalrot'), {
      colorSpace: 'SpotColor',
      name: 'Signal Red',
      externalReference: 'Studio',
      representation: { colorSpace: 'CMYK', c: 0, m: 0.92, y: 0.86, k: 0.02 },
    }),
  ],
}
