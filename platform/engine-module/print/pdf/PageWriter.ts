import type { CanvasKit, Path } from 'canvaskit-wasm'
import type { PDFRef } from 'pdf-lib'
import { alphaOf, isOverprinted } from '../../drawing'
import type { Engine } from '../../Engine'
import { type Box, flat, type Matrix, multiply, type Size } from '../../geometry'
import type { Pauses } from '../Pauses'
import { boxOfLetters } from '../record/boxes'
import type { Drawn, Group, Item, Look, Shape, Stroke, Writing } from '../record/items'
import type { Clip } from '../record/steps'
import type { PrintedFonts } from './fonts/PrintedFonts'
import { writeLetters } from './fonts/writeLetters'
import type { PrintedColors } from './PrintedColors'
import type { PrintedPage } from './PrintedPage'
import type { PrintedPictures } from './PrintedPictures'
import { matrixNumbers, numbers, pathOperators } from './pathOperators'

export interface PlacedPicture extends Size {
  readonly ref: PDFRef
  /** From its pixels to those in which the items lie. */
  readonly map: Matrix
}

interface PageTools {
  readonly engine: Engine
  readonly page: PrintedPage
  readonly colors: PrintedColors
  readonly fonts: PrintedFonts
  readonly pictures: PrintedPictures
  readonly pauses: Pauses
  /** Draws what can't be told. Nothing where nothing is to be seen. */
  readonly draw: (item: Drawn) => Promise<PlacedPicture | undefined>
  /** From the pixels in which the items lie to points, which are counted upwards. */
  readonly toPaper: Matrix
  /** The paper. */
  readonly media: Box
}

/** Writes the items of a page one after the other. */
export class PageWriter {
  /** Those that hold for what is written now. */
  private clips: readonly Clip[] = []

  constructor(private readonly tools: PageTools) {}

  async write(items: readonly Item[]): Promise<void> {
    for (const item of items) {
      await this.tools.pauses.take()
      this.clipTo(item.clips)
      await this.laid(item, () => this.writeItem(item))
    }
    this.clipTo([])
  }

  private async writeItem(item: Item): Promise<void> {
    switch (item.type) {
      case 'shape':
        return this.writeShape(item)
      case 'writing':
        return this.writeWriting(item)
      case 'photo': {
        const { file, image, map } = item
        const ref = await this.tools.pictures.refOf(image, file)
        return this.writePicture({ ref, map, width: image.width(), height: image.height() })
      }
      case 'group':
        return this.writeGroup(item)
      case 'drawn': {
        const drawn = await this.tools.draw(item)
        if (drawn) this.writePicture(drawn)
        for (const writing of item.writings) this.writeWriting(writing)
        return
      }
      default:
        item satisfies never
    }
  }

  /** Neighbours mostly lie in the same frames, which are opened once for all of them. */
  private clipTo(clips: readonly Clip[]): void {
    const { page } = this.tools
    const different = clips.findIndex((clip, index) => clip !== this.clips[index])
    const shared = different < 0 ? Math.min(clips.length, this.clips.length) : different
    for (let open = this.clips.length; open > shared; open--) page.write('Q')
    for (const clip of clips.slice(shared)) page.write(`q ${this.areaOf(clip)} n`)
    this.clips = clips
  }

  private areaOf({ isAround, map, path }: Clip): string {
    if (!isAround) return this.outline(path, map, 'W')
    const { engine, media } = this.tools
    const { kit } = engine
    const all = new kit.PathBuilder()
      .addRect(kit.XYWHRect(media.x, media.y, media.width, media.height))
      .detachAndDelete()
    const hole = this.onPaper(path, map)
    const rest = kit.Path.MakeFromOp(all, hole, kit.PathOp.Difference)
    const operators = this.pathWith(rest ?? all, 'W')
    for (const made of [all, hole, rest]) made?.delete()
    return operators
  }

  /** Sets how an item mixes with what lies beneath, for as long as it is written. */
  private async laid(item: Item, write: () => Promise<void>): Promise<void> {
    const { page } = this.tools
    const { blend } = item
    const opacity = opacityOf(item)
    if (opacity === 1 && blend === 'Normal') return write()
    const state = page.file.add({ Type: 'ExtGState', CA: rounded(opacity), ca: rounded(opacity), BM: blend })
    page.write(`q /${page.nameOf('ExtGState', state)} gs`)
    await write()
    page.write('Q')
  }

  private writeShape({ look, map, path, stroke }: Shape): void {
    const { page } = this.tools
    if (!stroke) {
      this.withLook(look, false, () => page.write(this.outline(path, map, 'f')))
      return
    }
    // A pen that is stretched draws lines of two widths.
    const isEven = Math.abs(map.a ** 2 + map.b ** 2 - map.c ** 2 - map.d ** 2) < 1e-6 * (map.a ** 2 + map.b ** 2)
    const placed = multiply(this.tools.toPaper, map)
    const scale = Math.hypot(placed.a, placed.b)
    const { kit } = this.tools.engine
    const line = dashed(kit, path, stroke, scale)
    this.withLook(look, true, () => {
      if (isEven) page.write(`${penOf(stroke, scale)} ${this.outline(line ?? path, map, 'S')}`)
      else page.write(`q ${matrixNumbers(placed)} cm ${penOf(stroke, 1)} ${pathOperators(kit, line ?? path)} S Q`)
    })
    line?.delete()
  }

  /** Everything sets its own colour, so it stays when it is written. */
  private withLook(look: Look, isStroke: boolean, write: () => void): void {
    const { colors, page } = this.tools
    if (look.type === 'color') {
      const isOver = isOverprinted(look.color)
      if (isOver) page.write(`q /${page.overprint} gs`)
      page.write(colors.set(look.color, isStroke))
      write()
      if (isOver) page.write('Q')
      return
    }
    const { gradient } = look
    const map = multiply(this.tools.toPaper, look.map)
    const matrix = [map.a, map.b, map.c, map.d, map.e, map.f]
    const shading = colors.shading(gradient)
    const pattern = page.file.add({ Type: 'Pattern', PatternType: 2, Matrix: matrix, Shading: shading })
    const isClear = gradient.colors.some((color) => alphaOf(color) < 1)
    if (isClear) page.write(`q /${this.maskOf(colors.opacity(gradient), map)} gs`)
    const [space, set] = isStroke ? ['CS', 'SCN'] : ['cs', 'scn']
    page.write(`/Pattern ${space} /${page.nameOf('Pattern', pattern)} ${set}`)
    write()
    if (isClear) page.write('Q')
  }

  private maskOf(shading: PDFRef, map: Matrix): string {
    const { media, page } = this.tools
    const drawing = `${matrixNumbers(map)} cm /${page.nameOf('Shading', shading)} sh`
    const form = page.form(drawing, media, { Group: { Type: 'Group', S: 'Transparency', CS: 'DeviceGray' } })
    const mask = { Type: 'Mask', S: 'Luminosity', G: form }
    return page.nameOf('ExtGState', page.file.add({ Type: 'ExtGState', SMask: mask }))
  }

  private writeWriting({ letters, look, map }: Writing): void {
    const { fonts, page, toPaper } = this.tools
    const font = look ? fonts.fontFor(letters) : fonts.unseen
    const placed = multiply(toPaper, map)
    const operators = writeLetters(page, font, letters, placed, !look)
    const write = () => page.writeText(operators, letters, boxOfLetters(letters, placed))
    if (look) this.withLook(look, false, write)
    else write()
  }

  private writePicture({ height, map, ref, width }: PlacedPicture): void {
    const { page, toPaper } = this.tools
    // Pictures are one high and wide, and stand on their last row.
    const upright = { a: width, b: 0, c: 0, d: -height, e: 0, f: height }
    const place = matrixNumbers(multiply(toPaper, multiply(map, upright)))
    page.write(`q ${place} cm /${page.nameOf('XObject', ref)} Do Q`)
  }

  private async writeGroup({ items }: Group): Promise<void> {
    const { colors, media, page } = this.tools
    const outside = this.clips
    this.clips = []
    await page.group(media, colors.space, () => this.write(items))
    this.clips = outside
  }

  /** A path on paper, and what is done with it: `f` fills, `W` clips, `S` draws along. */
  private outline(path: Path, map: Matrix, operator: 'f' | 'W' | 'S'): string {
    const placed = this.onPaper(path, map)
    const operators = this.pathWith(placed, operator)
    placed.delete()
    return operators
  }

  private pathWith(path: Path, operator: 'f' | 'W' | 'S'): string {
    const { kit } = this.tools.engine
    const isEvenOdd = operator !== 'S' && path.getFillType() === kit.FillType.EvenOdd
    // Without any lines all would be seen, and not nothing.
    return `${pathOperators(kit, path) || '0 0 m'} ${operator}${isEvenOdd ? '*' : ''}`
  }

  private onPaper(path: Path, map: Matrix): Path {
    const { engine, toPaper } = this.tools
    return new engine.kit.PathBuilder(path).transform(flat(multiply(toPaper, map))).detachAndDelete()
  }
}

function opacityOf(item: Item): number {
  const look = item.type === 'shape' || item.type === 'writing' ? item.look : undefined
  return item.opacity * (look?.type === 'color' ? alphaOf(look.color) : 1)
}

const rounded = (part: number) => Number(part.toFixed(4))

/** In points. Without any length a dash would be no line. */
const shortest = 0.01

/** Every dash as a line of its own: programs differ in what they do with those that lie at a corner or where a path begins. */
function dashed(kit: CanvasKit, path: Path, { dashes, offset }: Stroke, scale: number): Path | undefined {
  if (dashes.length === 0) return undefined
  const all = new kit.PathBuilder()
  const period = dashes.reduce((sum, length) => sum + length, 0)
  let start = 0
  for (const [index, length] of dashes.entries()) {
    const dash = Math.max(length, shortest / scale)
    const lines = index % 2 === 0 ? path.makeDashed(dash, period - dash, offset - start + period) : null
    if (lines) all.addPath(lines)
    lines?.delete()
    start += length
  }
  return all.detachAndDelete()
}

const penOf = ({ cap, join, miter, width }: Stroke, scale: number): string =>
  `${numbers(width * scale)} w ${cap} J ${join} j ${numbers(Math.max(1, miter))} M`
