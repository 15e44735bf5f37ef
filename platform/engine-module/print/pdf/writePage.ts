import type { NativeExportOptions } from 'editor-kit/module'
import type { Block } from '../../document'
import { Belongings, drawReady, drawReadyPicture, type Letters, type Painting, paintPicture } from '../../drawing'
import type { Engine } from '../../Engine'
import { type Box, type Matrix, multiply, type Size, scaling, translation } from '../../geometry'
import { pictureSize } from '../exportPicture'
import type { Pauses } from '../Pauses'
import { arrangePage, blendsFor } from '../record/arrange'
import type { Item } from '../record/items'
import { PageRecorder } from '../record/PageRecorder'
import { StepPictures } from '../record/StepPictures'
import type { Step } from '../record/steps'
import { wordsOf } from '../record/words'
import type { PrintedFonts } from './fonts/PrintedFonts'
import { PageWriter } from './PageWriter'
import { PrintedColors } from './PrintedColors'
import type { PrintedPage } from './PrintedPage'
import type { PrintedPictures } from './PrintedPictures'
import { inksOf } from './plates'
import { pixelsPerUnit } from './resolution'
import type { Sheet } from './Sheet'
import { mostAtOnce } from './strips'
import { drawUnderlayer } from './underlayer'
import { writePicture } from './writePicture'

export interface PageOrder {
  readonly block: Block
  /** What is seen of it, in its own coordinates. */
  readonly box: Box
  readonly sheet: Sheet
  readonly page: PrintedPage
  readonly fonts: PrintedFonts
  readonly pictures: PrintedPictures
  readonly pauses: Pauses
  readonly options: NativeExportOptions
}

/** Writes what a page is made of: letters and shapes as such, and only what no other program knows as pictures. */
export async function writePage(engine: Engine, order: PageOrder): Promise<void> {
  const { blocks, kit } = engine
  const { box, fonts, options, page, pauses, pictures, sheet } = order
  const size = pictureSize(box, pixelsPerUnit(engine, sheet), options)
  const hasGround = options.exportPdfWithUnderlayer
  if (hasGround) await writeGround(engine, order, size)
  const belongings = new Belongings()
  const { own } = belongings
  try {
    const steps = await recordPage(engine, order, size, own)
    for (const letters of lettersIn(steps)) {
      await pauses.take()
      await fonts.prepare(letters)
    }
    // A press that asks for its inks may know no transparency. Everybody else does.
    const isPress = options.exportPdfWithDeviceCMYK
    const isFlat = options.exportPdfWithHighCompatibility && isPress && !hasGround
    const arranging = { kit, own, fonts, pictures, pauses, blends: blendsFor(isPress) }
    const items = await arrangePage(arranging, steps, isFlat)
    const writer = new PageWriter({
      engine,
      page,
      fonts,
      pictures,
      pauses,
      steps: new StepPictures(kit, size, mostAtOnce, isFlat ? kit.WHITE : undefined),
      media: { x: 0, y: 0, ...sheet.media },
      colors: new PrintedColors(page, blocks, isPress),
      toPaper: toPaper(sheet, size),
    })
    if (needsPlates(engine, order, items)) {
      await writePicture(engine, order)
      await writer.write(wordsOf(items))
    } else if (hasGround) await page.over(() => writer.write(items))
    else await writer.write(items)
  } finally {
    belongings.delete()
  }
}

/** Has the page painted as ever, and gives what was drawn. Pictures lie in pixels of `size`. */
async function recordPage(
  engine: Engine,
  { block, box, sheet }: PageOrder,
  size: Size,
  own: Painting['own'],
): Promise<readonly Step[]> {
  const { canvas, kit, steps, tell } = new PageRecorder(engine.kit, own)
  // Larger pictures are seen from farther away, and would need too much memory.
  const mostPixels = mostAtOnce
  const recorder = { kit, own, tell, mostPixels }
  const paint = () => paintPicture(engine, canvas, block, box, { size, leavesOut: isCutout, recorder })
  // Logos are mostly drawings, and as fine as letters.
  const drawings = { scale: pixelsPerUnit(engine, sheet, true), mostPixels }
  await drawReady(engine, block, pixelsPerUnit(engine, sheet), paint, { drawings })
  return steps
}

/** Pictures know the common inks alone. Where one may show another, each ink needs a plate of the whole page. */
function needsPlates(engine: Engine, { block, options }: PageOrder, items: readonly Item[]): boolean {
  if (!options.exportPdfWithDeviceCMYK) return false
  const { common, spots } = inksOf(engine, block)
  // What lies on a ground leaves that alone, and so would leave every other ink.
  const hidesInks = options.exportPdfWithUnderlayer && spots.length > 0
  return hidesInks || (common.length + spots.length > 0 && items.some(mayShowInks))
}

const mayShowInks = (item: Item): boolean =>
  item.type === 'drawn' ||
  (item.type === 'photo' && item.hasInks) ||
  (item.type === 'group' && item.items.some(mayShowInks))

async function writeGround(engine: Engine, { block, box, options, page, sheet }: PageOrder, size: Size): Promise<void> {
  const picture = await drawReadyPicture(engine, block, box, { size, leavesOut: isCutout })
  try {
    drawUnderlayer(engine, page, picture, sheet, options)
  } finally {
    picture.delete()
  }
}

/** From pixels, which are counted downwards. */
const toPaper = ({ bleed }: Sheet, { width, height }: Size): Matrix =>
  multiply(translation(bleed.x, bleed.y + bleed.height), scaling(bleed.width / width, -bleed.height / height))

const isCutout = ({ type }: Block) => type.name === 'cutout'

const lettersIn = (steps: readonly Step[]): readonly Letters[] =>
  steps.flatMap((step) => {
    if (step.type === 'layer') return lettersIn(step.steps)
    return step.type === 'words' ? step.letters : []
  })
