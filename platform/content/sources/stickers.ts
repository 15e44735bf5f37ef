/*
 * Turns faces, doodles and hands into sticker assets and into the SVG files that those assets
 * point to. The drawings are made as strings while the module loads, then sorted into categories
 * whose keys end up in ids, groups and paths. Assets and files are both derived from that one
 * table, so a new row in a category yields both. Names must be unique within their category, since
 * a second one would repeat the id and overwrite the drawing.
 */
import { addressIn, type ContentAsset, type ContentSource, label, svg } from '../ContentSource'
import { doodles } from '../drawings/doodles'
import { face } from '../drawings/faces'
import { hand } from '../drawings/hands'

const id = 'zv.zelvan.sticker'
/**
 * Width and height of each drawing, also reported in the meta and the source set. As one constant
 * serves all three, the stated size cannot drift from the drawn one.
 */
const side = 120

/**
 * The name becomes part of the saved id and of the file name, while the two texts are only shown.
 */
type Drawn = readonly [name: string, en: string, de: string, drawing: string]

const faces: readonly Drawn[] = [
  ['smile', 'Smile', 'Lächeln', face(['dots', 'smile', 'blush'])],
  ['grin', 'Grin', 'Grinsen', face(['happy', 'grin'])],
  ['tears-of-joy', 'Tears of joy', 'Freudentränen', face(['squint', 'grin', 'tears'])],
  ['in-love', 'In love', 'Verliebt', face(['hearts', 'smile'])],
  ['starstruck', 'Starstruck', 'Begeistert', face(['stars', 'grin'])],
  ['wink', 'Wink', 'Zwinkern', face(['wink', 'smirk'])],
  ['cool', 'Cool', 'Lässig', face(['dots', 'smirk', 'glasses'])],
  ['party', 'Party', 'Party', face(['happy', 'tongue', 'party'])],
  ['surprised', 'Surprised', 'Überrascht', face(['wide', 'oh'])],
  ['asleep', 'Asleep', 'Eingeschlafen', face(['closed', 'sleepy', 'sleep'])],
  ['unimpressed', 'Unimpressed', 'Unbeeindruckt', face(['dots', 'flat'])],
  ['sad', 'Sad', 'Traurig', face(['sad', 'frown', 'tear'])],
  ['relaxed', 'Relaxed', 'Entspannt', face(['closed', 'smile', 'blush'])],
  ['silly', 'Silly', 'Albern', face(['squint', 'tongue'])],
  ['amazed', 'Amazed', 'Staunend', face(['stars', 'oh'])],
  ['crying', 'Crying', 'Weinend', face(['sad', 'frown', 'tears'])],
  ['speechless', 'Speechless', 'Sprachlos', face(['wide', 'flat'])],
  ['star-guest', 'Star guest', 'Stargast', face(['dots', 'grin', 'glasses'])],
]

/**
 * Four fingers, counted from the one next to the thumb: point raises only the first and call only
 * the last. The thumb is set apart from them, which is all that tells rock from love.
 */
const open = [true, true, true, true] as const
const closed = [false, false, false, false] as const

/**
 * Some gestures are the same hand turned: thumbs down is thumbs up with a turn of 180, and wave is
 * the open hand with a turn of 14 and motion added.
 */
const hands: readonly Drawn[] = [
  ['open', 'Open hand', 'Offene Hand', hand({ fingers: open, thumb: 'out', spread: true })],
  ['wave', 'Wave', 'Winken', hand({ fingers: open, thumb: 'out', spread: true, turn: 14, motion: true })],
  ['stop', 'Stop', 'Halt', hand({ fingers: open, thumb: 'folded' })],
  ['fist', 'Fist', 'Faust', hand({ fingers: closed, thumb: 'folded' })],
  ['thumb-up', 'Thumbs up', 'Daumen hoch', hand({ fingers: closed, thumb: 'up' })],
  ['thumb-down', 'Thumbs down', 'Daumen runter', hand({ fingers: closed, thumb: 'up', turn: 180 })],
  ['point', 'Point up', 'Zeigefinger', hand({ fingers: [true, false, false, false], thumb: 'folded' })],
  ['victory', 'Victory', 'Sieg', hand({ fingers: [true, true, false, false], thumb: 'folded', spread: true })],
  ['three', 'Three', 'Drei', hand({ fingers: [true, true, true, false], thumb: 'folded', spread: true })],
  ['rock', 'Rock on', 'Rock', hand({ fingers: [true, false, false, true], thumb: 'folded', spread: true })],
  ['love', 'Love you', 'Hab dich lieb', hand({ fingers: [true, false, false, true], thumb: 'out', spread: true })],
  ['call', 'Call me', 'Ruf an', hand({ fingers: [false, false, false, true], thumb: 'out', spread: true, turn: -12 })],
]

/**
 * Object.keys gives plain strings, so the cast brings back the exact names that the lookups in
 * labels and drawings need. The order of the keys in doodles is also the order of the stickers.
 */
const doodleNames = Object.keys(doodles) as (keyof typeof doodles)[]
/**
 * The type asks for a label for every doodle and for no others, so a doodle added without one
 * fails the type check instead of breaking the spread in categories.
 */
const doodleLabels: Readonly<Record<keyof typeof doodles, readonly [en: string, de: string]>> = {
  'arrow-curve': ['Curved arrow', 'Gebogener Pfeil'],
  'arrow-loop': ['Arrow with a loop', 'Pfeil mit Schleife'],
  underline: ['Underline', 'Unterstreichung'],
  circle: ['Circled', 'Eingekreist'],
  star: ['Star', 'Stern'],
  heart: ['Heart', 'Herz'],
  sparkle: ['Sparkle', 'Funkeln'],
  bolt: ['Lightning', 'Blitz'],
  crown: ['Crown', 'Krone'],
  flower: ['Flower', 'Blume'],
  spiral: ['Spiral', 'Spirale'],
  speech: ['Speech bubble', 'Sprechblase'],
  'arrow-straight': ['Arrow', 'Pfeil'],
  check: ['Check mark', 'Haken'],
  cross: ['Cross', 'Kreuz'],
  question: ['Question mark', 'Fragezeichen'],
  exclamation: ['Exclamation mark', 'Ausrufezeichen'],
  squiggle: ['Squiggle', 'Schlangenlinie'],
  sun: ['Sun', 'Sonne'],
  cloud: ['Cloud', 'Wolke'],
  moon: ['Moon', 'Mond'],
  leaf: ['Leaf', 'Blatt'],
  note: ['Note', 'Note'],
  cup: ['Cup', 'Tasse'],
}

/**
 * The order here is the order of the assets. A key is used as it stands in the id, the group and
 * the folder, so renaming one changes all three.
 */
const categories: Readonly<Record<string, readonly Drawn[]>> = {
  emoji: faces,
  doodle: doodleNames.map((name) => [name, ...doodleLabels[name], doodles[name]]),
  hand: hands,
}

/**
 * The drawing itself is left out here and reaches the library through files. Picture, thumbnail
 * and preview share one address because an SVG is sharp at any size; for the smile it ends in
 * emoji/smile.svg.
 */
function asset(category: string, [name, en, de]: Drawn): ContentAsset {
  const uri = addressIn(id, `${category}/${name}.svg`)
  return {
    id: `${id}.${category}.${name}`,
    label: label(en, de),
    groups: [`//zv.zelvan.sticker/category/${category}`],
    meta: {
      uri,
      thumbUri: uri,
      previewUri: uri,
      // No MIME type: with one, a dropped sticker would take the place of the picture that it is to lie on.
      fillType: '//zv.zelvan.ozm/fill/image',
      kind: 'sticker',
      width: side,
      height: side,
    },
    payload: { sourceSet: [{ uri, width: side, height: side }] },
  }
}

/**
 * The keys of files must follow the same category/name.svg pattern as the address in asset, or a
 * sticker would point to a file that is not there.
 */
export const stickers: ContentSource = {
  id,
  assets: Object.entries(categories).flatMap(([category, drawn]) => drawn.map((entry) => asset(category, entry))),
  files: Object.fromEntries(
    Object.entries(categories).flatMap(([category, drawn]) =>
      drawn.map(([name, , , drawing]) => [`${category}/${name}.svg`, svg(side, side, drawing)] as const),
    ),
  ),
}
