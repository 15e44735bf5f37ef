/*
 * Builds test pages that show shapes, strokes, effects, blend modes and texts in a grid of cells.
 * Each entry of `draw` fills one page through a `Sheet`, which creates the page, makes blocks and
 * keeps count of the cells used. A block is made first, then put into the current cell with
 * `place`, and `goOn` moves to the next cell; blocks placed without a `goOn` between them share a
 * cell. The exported `sheets` wrap the entries as subjects, whose pages are drawn only when `open`
 * is called with an engine.
 */
import type { TrelvoEngine } from 'editor-kit'
import { blendModes, strokePositions, strokeStyles } from 'editor-kit/module'
import { blurKinds, effectKinds } from 'platform/engine-module/schema'
import type { Subject } from './designs'

type Block = number
/**
 * In fractions of a cell's inner area: [0, 0, 1, 1] fills it, and [0, 0.45, 0.7, 0.55] is its
 * lower left part.
 */
type Part = readonly [left: number, top: number, width: number, height: number]
type Rgb = readonly [red: number, green: number, blue: number, opacity?: number]

const cell = 165
const gap = 25
const columns = 6
const side = columns * cell

/**
 * The picture is part of the source as a data URI, so it needs neither a file nor a network.
 * `encodeURIComponent` is needed because a bare `#`, as in its colours, would end the URI's data.
 */
const photo = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 300 200"><defs><linearGradient id="a"><stop stop-color="#fa0"/><stop offset="1" stop-color="#06c"/></linearGradient></defs><rect width="300" height="200" fill="url(#a)"/><circle cx="150" cy="100" r="60" fill="#fff"/><path d="M20 180L80 60L140 180z" fill="#174"/></svg>',
)}`

/** Puts blocks side by side onto a page. */
class Sheet {
  /**
   * Index of the current cell, counted along the rows: with six columns, 7 is the second cell of
   * the second row.
   */
  private next = 0
  readonly page: Block

  constructor(
    readonly engine: TrelvoEngine,
    hasGround: boolean,
  ) {
    const { block, scene } = engine
    this.page = block.create('page')
    // A scene that the engine already has is kept and gets this page as a further child; one is
    // created only if there is none.
    block.appendChild(scene.get() ?? scene.create(), this.page)
    block.setWidth(this.page, side)
    block.setHeight(this.page, side)
    if (hasGround) this.fillWithGradient(this.page, [1, 1, 0.9], [0.7, 0.85, 1])
    else block.setFillEnabled(this.page, false)
  }

  /** Puts a block into the next cell, or as many as it needs; `within` says where, in parts of it. */
  place(block: Block, cells = 1, [left, top, width, height]: Part = [0, 0, 1, 1]): Block {
    const { block: blocks } = this.engine
    blocks.appendChild(this.page, block)
    // Half the gap stays free on either side of the cells taken: one cell leaves 165 - 25 = 140
    // units, two leave 330 - 25 = 305.
    blocks.setWidth(block, (cells * cell - gap) * width)
    blocks.setHeight(block, (cell - gap) * height)
    // For cell 7 and a whole part this gives 12.5 + 1 × 165 = 177.5, and the same from the top. A
    // block of several cells doesn't wrap, so it has to begin where enough columns are left in its
    // row.
    blocks.setPositionX(block, gap / 2 + (this.next % columns) * cell + (cells * cell - gap) * left)
    blocks.setPositionY(block, gap / 2 + Math.floor(this.next / columns) * cell + (cell - gap) * top)
    return block
  }

  /**
   * Kept apart from `place` so that several blocks can lie in one cell. The number has to match
   * the cells that `place` was given, or later blocks overlap or leave holes.
   */
  goOn(cells = 1): void {
    this.next += cells
  }

  shape(kind: string, color: Rgb = [0.9, 0.3, 0.2]): Block {
    const { block } = this.engine
    const graphic = block.create('graphic')
    block.setShape(graphic, block.createShape(kind))
    block.setFill(graphic, block.createFill('color'))
    const [red, green, blue, opacity = 1] = color
    block.setFillSolidColor(graphic, red, green, blue, opacity)
    return graphic
  }

  photo(kind = 'rect'): Block {
    const graphic = this.shape(kind)
    // Replaces the colour fill that `shape` has just set, so `kind` still decides the outline
    // while the picture fills it.
    this.engine.block.setFill(graphic, this.pictureFill())
    return graphic
  }

  pictureFill(): Block {
    const { block } = this.engine
    const fill = block.createFill('image')
    block.setString(fill, 'fill/image/imageFileURI', photo)
    return fill
  }

  text(words: string, size = 11): Block {
    const { block } = this.engine
    const text = block.create('text')
    block.replaceText(text, words)
    block.setTextFontSize(text, size)
    return text
  }

  fillWithGradient(block: Block, from: Rgb, to: Rgb, kind = 'linear'): void {
    const { block: blocks } = this.engine
    const fill = blocks.createFill(`gradient/${kind}`)
    // The index serves as the position of the stop: `from` lies at 0 and `to` at 1. A colour
    // without a fourth value is opaque.
    const stops = [from, to].map(([r, g, b, a = 1], stop) => ({ color: { r, g, b, a }, stop }))
    blocks.setGradientColorStops(fill, 'fill/gradient/colors', stops)
    blocks.setFill(block, fill)
  }
}

const draw: Readonly<Record<string, (sheet: Sheet) => void>> = {
  'Sheet of shapes'(sheet) {
    const { block } = sheet.engine
    // Returns the shape after moving on, so that callers can still style or turn it; its place is
    // already settled.
    const next = (shape: Block) => {
      sheet.place(shape)
      sheet.goOn()
      return shape
    }
    for (const kind of ['rect', 'ellipse', 'star', 'polygon']) next(sheet.shape(kind))
    // Each kind comes twice, once between opaque colours and once fading out to an opacity of 0.
    for (const kind of ['linear', 'radial', 'conical'])
      for (const opacity of [1, 0])
        sheet.fillWithGradient(next(sheet.shape('star')), [1, 0, 0.3], [0, 0.2, 1, opacity], kind)
    for (const position of strokePositions)
      for (const style of strokeStyles) {
        const shape = next(sheet.shape(style === 'Solid' ? 'star' : 'rect'))
        block.setStrokeEnabled(shape, true)
        block.setStrokeWidth(shape, 10)
        block.setStrokePosition(shape, position)
        block.setStrokeStyle(shape, style)
        block.setStrokeColor(shape, { r: 0, g: 0.3, b: 0.6, a: 1 })
      }
    block.setRotation(next(sheet.photo()), 0.3)
    next(sheet.photo('star'))
  },
  'Sheet of effects'(sheet) {
    const { block } = sheet.engine
    for (const kind of Object.keys(effectKinds)) {
      block.appendEffect(sheet.place(sheet.photo('star')), block.createEffect(kind))
      sheet.goOn()
    }
    for (const kind of Object.keys(blurKinds)) {
      block.setBlur(sheet.place(sheet.shape('star')), block.createBlur(kind))
      sheet.goOn()
    }
    for (const blur of [0, 2, 8, 24])
      for (const clip of [true, false]) {
        // The rectangle takes only the middle of its cell, 84 of 140 units, which leaves 28 on
        // each side for the shadow. Where the shadow is clipped, the fill is half clear, so that
        // what lies behind the shape can be seen.
        const shape = sheet.place(sheet.shape('rect', [1, 1, 1, clip ? 0.5 : 1]), 1, [0.2, 0.2, 0.6, 0.6])
        block.setDropShadowEnabled(shape, true)
        block.setDropShadowColor(shape, { r: 0, g: 0, b: 0, a: 0.8 })
        block.setDropShadowBlurRadiusX(shape, blur)
        block.setDropShadowBlurRadiusY(shape, blur)
        block.setDropShadowOffsetX(shape, 8)
        block.setDropShadowClip(shape, clip)
        sheet.goOn()
      }
  },
  'Sheet of blends': drawBlends,
  'Sheet of blends without a ground': drawBlends,
  'Sheet of texts'(sheet) {
    const { block } = sheet.engine
    // Texts take two cells, so three fill a row of six columns exactly. `change` runs after
    // `place` and can therefore override the size set there.
    const next = (words: string, change: (text: Block) => void = () => {}) => {
      const text = sheet.place(sheet.text(words), 2)
      sheet.goOn(2)
      change(text)
    }
    next('Office fluffy waffle AVATAR To. Ye')
    next('Gradient with Grüße', (text) => sheet.fillWithGradient(text, [1, 0, 0.3], [0, 0.2, 1]))
    next('Conical words', (text) => sheet.fillWithGradient(text, [1, 0, 0.3], [0, 0.2, 1], 'conical'))
    next('A picture in\nwords that go\non below\ntheir frame\nand beyond', (text) => {
      block.setFill(text, sheet.pictureFill())
      // Overrides the height of 140 from `place` with 55, so that the five lines run past their
      // frame.
      block.setHeight(text, cell / 3)
    })
    for (const position of strokePositions)
      next(`${position} stroke`, (text) => {
        block.setStrokeEnabled(text, true)
        block.setStrokeWidth(text, 4)
        block.setStrokePosition(text, position)
        block.setStrokeColor(text, { r: 1, g: 0.6, b: 0, a: 1 })
      })
    next('שלום עולם hello سلام لا office')
    next('Emoji 😀 🎉 ❤️ 👩‍👩‍👧 flag 🇩🇪 end')
    next('One item\nSecond item\nThird', (text) => block.setTextListStyle(text, 'Ordered'))
    next('Underlined and struck', (text) => {
      // The ranges are character offsets whose end is excluded: 0 to 10 is "Underlined" and 15 to
      // 21 is "struck".
      block.toggleTextDecorationUnderline(text, 0, 10)
      block.toggleTextDecorationStrikethrough(text, 15, 21)
    })
    next('SPACED LETTERS', (text) => block.setFloat(text, 'text/letterSpacing', 0.3))
    next('Text goes along a curved path', (text) => block.setTextOnPath(text, 'M0 100C50 0 150 0 200 100'))
    next('Soft shadow', (text) => {
      block.setDropShadowEnabled(text, true)
      block.setDropShadowOffsetX(text, 3)
    })
    next('Blurred words', (text) => block.setBlur(text, block.createBlur('uniform')))
    next('日本語のテキスト 한국어 中文 हिन्दी ไทย')
    next('Half clear, with a ground', (text) => {
      block.setOpacity(text, 0.5)
      block.setBool(text, 'backgroundColor/enabled', true)
    })
    next('Turned words', (text) => block.setRotation(text, 0.4))
  },
}

/**
 * Serves two sheets, with and without a ground. In each cell a half clear rectangle lies above a
 * photo, and an ellipse that carries the mode overlaps both and the bare page; it has to be placed
 * last to lie on top.
 */
function drawBlends(sheet: Sheet): void {
  const { block } = sheet.engine
  for (const mode of blendModes) {
    sheet.place(sheet.shape('rect', [0.1, 0.4, 0.8, 0.5]), 1, [0, 0, 0.7, 0.45])
    sheet.place(sheet.photo(), 1, [0, 0.45, 0.7, 0.55])
    const over = sheet.place(sheet.shape('ellipse', [0.8, 0.5, 0.2]), 1, [0.25, 0.15, 0.75, 0.7])
    block.setBlendMode(over, mode)
    // Varies the opacity without a second round of cells: a name of odd length gets 0.7, while one
    // like 'Multiply', with eight letters, stays opaque.
    if (mode.length % 2) block.setOpacity(over, 0.7)
    sheet.goOn()
  }
  // No `goOn` follows, so both ellipses share the cell after the last mode. At 0.3 the second one
  // ends at 0.3 + 0.7 = 1, the cell's far corner, and overlaps the first.
  const place = (at: number) => sheet.place(sheet.shape('ellipse'), 1, [at, at, 0.7, 0.7])
  const [under, over] = [place(0), place(0.3)]
  block.setBlendMode(over, 'Multiply')
  // The group's opacity comes on top of the blend mode inside it, a combination that the cells
  // above don't have.
  block.setOpacity(block.group([under, over]), 0.6)
}

/** Everything that a page may show, whether or not a sample design has it. */
export const sheets: readonly Subject[] = Object.entries(draw).map(([name, draw]) => ({
  name,
  ...(name === 'Sheet of effects' && { fineness: 3 }),
  // The ending of the name decides about the ground, so renaming a sheet in `draw` can change how
  // its page looks.
  open: async (engine) => draw(new Sheet(engine, !name.endsWith('without a ground'))),
}))
