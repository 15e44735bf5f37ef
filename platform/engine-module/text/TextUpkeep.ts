import { type Block, type ChangeObserver, isText, sameValue } from '../document'
import type { Engine } from '../Engine'
import type { Size } from '../geometry'
import type { BlockState, FieldName } from '../schema'
import { hasEmoji } from './content/positions'
import { blockLook, contentOf } from './content/TextContent'
import { fileOf } from './fonts/Fonts'
import { layingFields } from './layout/layingFields'
import type { Texts } from './Texts'
import { wantedSize } from './textInFrame'

const ready: BlockState = { type: 'Ready' }

/**
 * What follows when a text has changed: its fonts are fetched, its state tells how far they are, and whatever depends on its
 * frame hears of a new size. It happens with the layout, once for many changes.
 */
export class TextUpkeep implements ChangeObserver {
  readonly hearsOfHelpers = true
  private readonly changedTexts = new Set<Block>()
  /** What others have gone by since they last read the size of a text. */
  private readonly sizes = new WeakMap<Block, Size>()
  private readonly told = new WeakMap<Block, BlockState>()
  /** Texts by the font files that they wait for or lack. */
  private readonly users = new Map<string, Set<Block>>()

  constructor(
    private readonly engine: Engine,
    private readonly texts: Texts,
  ) {
    const { fonts, letterFonts } = texts
    engine.blocks.observe(this)
    engine.frame.on('layout', () => this.follow())
    let former = texts.emojiUri
    engine.events.settings.listen(() => {
      if (texts.emojiUri !== former) this.lookAgain((text) => hasEmoji(texts.signsIn(text)))
      former = texts.emojiUri
    })
    letterFonts.onKnown = () => {
      this.lookAgain((text) => letterFonts.isNeededFor(texts.signsIn(text)))
      engine.screen.refreshOverlays()
    }
    fonts.onSettled = (uri) => {
      for (const block of this.users.get(uri) ?? []) {
        this.changedTexts.add(block)
        engine.screen.redraw(block)
      }
      this.users.delete(uri)
      engine.screen.refreshOverlays()
    }
  }

  created(block: Block): void {
    if (isText(block)) this.changedTexts.add(block)
  }

  removed(block: Block): void {
    this.changedTexts.delete(block)
  }

  changed(block: Block, field: FieldName): void {
    if ((layingFields.has(field) || field === 'stroke/enabled') && isText(block)) this.changedTexts.add(block)
    if (block === this.engine.blocks.document && field === 'variables')
      this.lookAgain(({ values }) => values['text/text'].includes('{{'))
  }

  /** The size that a text wants; whoever has read it is told of the next one. */
  measure(block: Block, frame: Partial<Size>): Size {
    const size = wantedSize(this.texts.layouts, block, frame)
    if (!this.sizes.has(block)) this.sizes.set(block, size)
    return size
  }

  /** Ends when the fonts of a text are there or have failed. */
  async fontsReady(block: Block): Promise<void> {
    await this.texts.letterFonts.prepare(this.texts.signsIn(block))
    const fonts = [...this.ownFonts(block), ...this.gapFonts(block)].map((uri) => this.texts.fonts.request(uri))
    await Promise.all(fonts.map((font) => font.type === 'Pending' && font.settled))
    await this.outlinesReady(block)
  }

  /** A stroke runs along the outlines of letters, for which their fonts have to be opened. Answers whether one has been. */
  private async outlinesReady(block: Block): Promise<boolean> {
    const { openFonts } = this.texts
    const files = block.values['stroke/enabled'] ? [...this.ownFonts(block), ...this.gapFonts(block)] : []
    const unknown = files.filter((file) => !openFonts.isKnown(file))
    await Promise.all(unknown.map((file) => openFonts.open(file)))
    return unknown.length > 0
  }

  /** Asks again for fonts that could not be read. */
  retry(block: Block): void {
    for (const uri of [...this.ownFonts(block), ...this.gapFonts(block)]) this.texts.fonts.retry(uri)
    this.tellFonts(block)
  }

  private follow(): void {
    if (this.changedTexts.size === 0) return
    const texts = [...this.changedTexts]
    this.changedTexts.clear()
    for (const block of texts) {
      this.tellFonts(block)
      this.tellSize(block)
      void this.outlinesReady(block).then((isNew) => isNew && this.engine.screen.redraw(block))
    }
  }

  private tellFonts(block: Block): void {
    const { blocks } = this.engine
    const request = (uri: string) => {
      const font = this.texts.fonts.request(uri)
      if (font.type === 'Pending') this.users.set(uri, (this.users.get(uri) ?? new Set()).add(block))
      return font
    }
    // A text is as good as ever without them.
    this.gapFonts(block).forEach(request)
    let state = ready
    for (const font of [...this.ownFonts(block)].map(request)) {
      if (font.type === 'Ready') continue
      if (font.type === 'Error') state = { type: 'Error', error: 'Unknown', engineError: font.failure }
      else if (state.type === 'Ready') state = { type: 'Pending', progress: 0 }
    }
    const former = this.told.get(block) ?? ready
    if (sameValue(former, state)) return
    this.told.set(block, state)
    blocks.write(block, 'state', state)
  }

  private tellSize(block: Block): void {
    const { blocks, geometry } = this.engine
    const { widthMode, heightMode } = block.values
    const former = this.sizes.get(block)
    if (!former) return
    const size = geometry.size(block)
    this.sizes.set(block, size)
    const isWider = widthMode === 'Auto' && former.width !== size.width
    const isHigher = heightMode === 'Auto' && former.height !== size.height
    if (isWider || isHigher) blocks.retell(block, 'width')
  }

  private ownFonts(block: Block): ReadonlySet<string> {
    return new Set(contentOf(block).runs.map(({ look }) => fileOf(look.font?.uri ?? blockLook(block).font.uri)))
  }

  /** Those with the signs that its own fonts lack. */
  private gapFonts(block: Block): readonly string[] {
    const signs = this.texts.signsIn(block)
    const { emojiUri } = this.texts
    return [...(emojiUri && hasEmoji(signs) ? [fileOf(emojiUri)] : []), ...this.texts.letterFonts.filesFor(signs)]
  }

  private lookAgain(concerns: (text: Block) => boolean): void {
    for (const block of this.engine.blocks.all()) if (isText(block) && concerns(block)) this.changedTexts.add(block)
  }
}
