import type { NativeExportOptions } from 'editor-kit/module'
import type { Block } from '../../document'
import {
  Belongings,
  type DrawAtOnce,
  drawReady,
  drawReadyPicture,
  type Letters,
  type Painting,
  type PictureInks,
  type Portion,
  paintPicture,
} from '../../drawing'
import type { Engine } from '../../Engine'
import { type Box, type Matrix, multiply, type Size, scaling, translation } from '../../geometry'
import { pictureSize } from '../exportPicture'
import type { Pauses } from '../Pauses'
import { isOpaque } from '../plainPixels'
import { arrangePage, asOnePicture, blendsFor } from '../record/arrange'
import type { Drawn, Item } from '../record/items'
import { PageRecorder } from '../record/PageRecorder'
import { recordInPortions } from '../record/recordInPortions'
import { type StepPicture, StepPictures } from '../record/StepPictures'
import type { Step } from '../record/steps'
import type { PrintedFonts } from './fonts/PrintedFonts'
import { inksOf, type PaintedInks } from './inksOf'
import { PageWriter, type PlacedPicture } from './PageWriter'
import { PrintedColors } from './PrintedColors'
import type { PrintedPage } from './PrintedPage'
import type { PrintedPictures } from './PrintedPictures'
import { printedOpacity, printedPlates } from './PrintedPixels'
import { type Inked, platesFor } from './platesFor'
import { pixelsPerUnit } from './resolution'
import type { Sheet } from './Sheet'
import { drawUnderlayer } from './underlayer'

interface PageOrder {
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
  const { blocks } = engine
  const { block, box, fonts, options, page, pauses, pictures, sheet } = order
  const isPress = options.exportPdfWithDeviceCMYK
  const hasGround = options.exportPdfWithUnderlayer
  const inks = isPress ? inksOf(engine, block) : { common: [], spots: [] }
  // What lies on a ground leaves that alone, and so would leave every other ink.
  const isOnePicture = hasGround && inks.spots.length > 0
  const size = pictureSize(box, pixelsPerUnit(engine, sheet, isOnePicture), options)
  const plan: PagePlan = { inks, isOnePicture, size }
  if (hasGround) await writeGround(engine, order, size)
  const belongings = new Belongings()
  try {
    const { items, steps } = await itemsOfPage(engine, order, plan, belongings.own)
    const inked = await inkedPictures(engine, order, plan, items)
    const writer = new PageWriter({
      engine,
      page,
      fonts,
      pictures,
      pauses,
      draw: async (item) => {
        const plates = inked.get(item)
        if (plates) return placedInks(page, plates)
        const picture = await steps.draw(item)
        return picture && { ...picture, ref: await pictures.add(picture) }
      },
      media: { x: 0, y: 0, ...sheet.media },
      colors: new PrintedColors(page, blocks, isPress),
      toPaper: toPaper(sheet, size),
    })
    if (hasGround) await page.over(() => writer.write(items))
    else await writer.write(items)
  } finally {
    belongings.delete()
  }
}

interface PagePlan {
  /** Those that stay what they are. */
  readonly inks: PaintedInks
  readonly isOnePicture: boolean
  /** In the pixels in which the page is written down. */
  readonly size: Size
}

/** Has the page painted as ever, and tells what it is made of. */
async function itemsOfPage(
  engine: Engine,
  order: PageOrder,
  { inks, isOnePicture, size }: PagePlan,
  own: Painting['own'],
  shown?: PictureInks,
): Promise<{ readonly items: readonly Item[]; readonly steps: StepPictures }> {
  const { kit } = engine
  const { fonts, options, pauses, pictures } = order
  const steps = await recordPage(engine, order, size, own, shown)
  for (const letters of lettersIn(steps)) {
    await pauses.take()
    await fonts.prepare(letters)
  }
  // A press that asks for its inks may know no transparency. Everybody else does.
  const isPress = options.exportPdfWithDeviceCMYK
  const isFlat = options.exportPdfWithHighCompatibility && isPress && !options.exportPdfWithUnderlayer
  const keepsInks = inks.common.length + inks.spots.length > 0
  const arranging = { kit, own, page: size, fonts, pictures, pauses, blends: blendsFor(isPress), keepsInks }
  return {
    items: isOnePicture ? asOnePicture(steps) : await arrangePage(arranging, steps, isFlat),
    steps: new StepPictures(kit, pauses, size, isFlat ? kit.WHITE : undefined),
  }
}

/** As many pixels as a poster of A2 has at 300 to the inch. Effects need several pictures of a block at the same time. */
const mostPixels = 4e7

/** Pictures lie in pixels of `size`. */
function recordPage(
  engine: Engine,
  { block, box, pauses, sheet }: PageOrder,
  size: Size,
  own: Painting['own'],
  inks: PictureInks | undefined,
): Promise<readonly Step[]> {
  // Logos are mostly drawings, and as fine as letters.
  const drawings = { scale: pixelsPerUnit(engine, sheet, true), mostPixels }
  const record = (draw: DrawAtOnce) =>
    recordInPortions(engine, block, pauses, () => {
      const { canvas, kit, steps, tell } = new PageRecorder(engine.kit, own)
      const recorder = { kit, own, tell, mostPixels }
      const options = { size, leavesOut: isCutout, recorder, ...(inks && { inks }) }
      const paint = (portion?: Portion) =>
        draw(() => paintPicture(engine, canvas, block, box, { ...options, ...(portion && { portion }) }))
      return { paint, steps }
    })
  return drawReady(engine, block, pixelsPerUnit(engine, sheet), record, { drawings })
}

/** Pictures know the common inks alone. Those that may show others are drawn for each of them. */
async function inkedPictures(
  engine: Engine,
  order: PageOrder,
  plan: PagePlan,
  items: readonly Item[],
): Promise<ReadonlyMap<Drawn, Inked<StepPicture>>> {
  const { common, spots } = plan.inks
  const pictures = common.length + spots.length > 0 ? picturesIn(items) : []
  if (pictures.length === 0) return new Map()
  const inked = await platesFor(plan.inks, async (shown) => {
    const belongings = new Belongings()
    try {
      const { items, steps } = await itemsOfPage(engine, order, plan, belongings.own, shown)
      const drawn: (StepPicture | undefined)[] = []
      for (const picture of picturesIn(items)) drawn.push(await steps.draw(picture))
      return drawn
    } finally {
      belongings.delete()
    }
  })
  return new Map(pictures.flatMap((picture, index) => (inked[index] ? [[picture, inked[index]] as const] : [])))
}

const picturesIn = (items: readonly Item[]): readonly Drawn[] =>
  items.flatMap((item) => {
    if (item.type === 'group') return picturesIn(item.items)
    return item.type === 'drawn' && item.hasInks ? item : []
  })

async function placedInks({ file }: PrintedPage, { picture, plates }: Inked<StepPicture>): Promise<PlacedPicture> {
  const opacity = isOpaque(picture.pixels) ? undefined : await printedOpacity(picture)
  return { ...picture, ref: file.picture(await printedPlates(plates), opacity) }
}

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
