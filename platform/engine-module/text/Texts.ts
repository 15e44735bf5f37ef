import { itemAt } from 'basics/lists'
import type { TextStyle } from 'canvaskit-wasm'
import type { BlockId } from 'editor-kit/module'
import { type Block, isText, sameValue, subtree } from '../document'
import type { Engine } from '../Engine'
import { type Size, unitsPerPixel } from '../geometry'
import { inNode } from '../module/files'
import { Failure } from '../native/Failure'
import { builtInFontUri, type CharacterLook } from '../schema'
import { restyleRuns } from './content/edit'
import type { Stretch } from './content/paragraphs'
import { hasEmoji, unitsOf } from './content/positions'
import { signsIn } from './content/references'
import { sliceRuns } from './content/runs'
import { blockLook, builtInFont, contentOf, writeBlockLook, writeContent } from './content/TextContent'
import { examineInTime } from './fonts/examineInTime'
import { Fonts } from './fonts/Fonts'
import { LetterFonts } from './fonts/LetterFonts'
import { OpenFonts } from './fonts/OpenFonts'
import { variationsOf } from './layout/buildParagraph'
import { TextLayouts } from './layout/TextLayouts'
import { textPainter } from './painting/textPainter'
import { TextUpkeep } from './TextUpkeep'
import { type FramedText, textInFrame } from './textInFrame'

/** The file that every engine has its emoji from, unless a setting names another. */
const ownEmoji = 'emoji'

/** The texts of one engine: what the operations on them, their drawing and the typing share. */
export class Texts {
  readonly fonts: Fonts
  readonly letterFonts: LetterFonts
  readonly openFonts: OpenFonts
  readonly layouts: TextLayouts
  /** The selection in a text while it is edited: a range that nobody has named means it. */
  selectionIn: (block: Block) => Stretch | undefined = () => undefined
  private readonly engine: Engine
  private readonly upkeep: TextUpkeep

  constructor(engine: Engine) {
    this.engine = engine
    const { kit, host, blocks, geometry, painters } = engine
    this.letterFonts = new LetterFonts((file) => host.readModuleFile(file))
    const read = (uri: string) =>
      uri === ownEmoji || this.letterFonts.has(uri) ? host.readModuleFile(uri) : engine.resources.read(uri)
    this.fonts = new Fonts(kit, host.files, read)
    this.openFonts = new OpenFonts(
      read,
      (file) => examineInTime(host, file),
      (uri) => (inNode ? engine.resources.peek(uri) : host.files.get(uri)),
    )
    const surroundings = () => ({ unit: unitsPerPixel(engine.scene), emojiUri: this.emojiUri })
    const letterFilesOf = (block: Block) => this.letterFonts.filesFor(this.signsIn(block))
    this.layouts = new TextLayouts(kit, blocks, this.fonts, surroundings, letterFilesOf)
    const upkeep = new TextUpkeep(engine, this)
    this.upkeep = upkeep
    const painter = textPainter(engine, this.layouts, (block) => {
      const letterFiles = letterFilesOf(block)
      return ({ family, look: { font } }) => ({
        family,
        files: this.fonts.filesFor(font.uri, this.emojiUri, letterFiles),
        variation: Object.fromEntries(variationsOf(font).map(({ axis, value }) => [axis, value])),
      })
    })
    for (const type of ['text', 'caption']) {
      geometry.measures.set(type, (block, frame) => upkeep.measure(block, frame))
      painters.contents.set(type, painter)
    }
    const { resourcesReady } = engine
    engine.resourcesReady = async (block) => {
      const texts = [...subtree(blocks, block)].filter(isText)
      await Promise.all([resourcesReady(block), ...texts.map((text) => upkeep.fontsReady(text))])
    }
    let isSelectionNew = false
    blocks.observe({
      changed: (block, field) => {
        if (block === blocks.document && field === 'selection') isSelectionNew = true
      },
    })
    // Not with the change itself: blocks are selected one by one, and each would look at all before it.
    engine.frame.on('layout', () => {
      if (isSelectionNew) this.prepareFontsOfSelection()
      isSelectionNew = false
    })
    engine.onEnd(() => {
      this.layouts.delete()
      this.fonts.delete()
    })
  }

  /** Reads fonts again that could not be read before. */
  retry(block: Block): void {
    for (const text of subtree(this.engine.blocks, block)) if (isText(text)) this.upkeep.retry(text)
  }

  /** The font that has the emoji, if there is to be one. */
  get emojiUri(): string | undefined {
    const { settings } = this.engine
    return settings.get('forceSystemEmojis') ? settings.get('defaultEmojiFontFileUri') || ownEmoji : undefined
  }

  need(id: BlockId): Block {
    const block = this.engine.blocks.need(id)
    if (!isText(block)) throw new Failure('This block is no text.')
    return block
  }

  inFrame(block: Block, size?: Size): FramedText {
    return textInFrame(this.engine, this.layouts, block, size)
  }

  /** For a line in the built-in font that is no part of the design. What isn't there yet is fetched. */
  fontsFor(line: string): Pick<TextStyle, 'fontFamilies' | 'fontVariations'> {
    const emojiUri = hasEmoji(line) ? this.emojiUri : undefined
    const letterFiles = this.letterFonts.filesFor(line)
    for (const file of [...(emojiUri ? [emojiUri] : []), ...letterFiles]) this.fonts.request(file)
    return {
      fontFamilies: this.fonts.familiesFor(builtInFontUri, emojiUri, letterFiles),
      fontVariations: [...variationsOf(builtInFont)],
    }
  }

  /** Every letter and sign that a person reads in a text, also in the values of its variables. */
  signsIn({ values }: Block): string {
    return signsIn(values['text/text'], this.engine.blocks.document.values.variables)
  }

  /** A range from outside, in code points. From −1 to −1 is the selection in an edited text, else the whole of any. */
  stretch(block: Block, from: number, to: number): Stretch {
    const text = block.values['text/text']
    if (from < 0 && to < 0) return this.selectionIn(block) ?? { from: 0, to: text.length }
    const start = unitsOf(text, Math.max(0, from))
    return { from: start, to: to < 0 ? text.length : Math.max(start, unitsOf(text, to)) }
  }

  /** The looks of a stretch, with everything that its runs leave to the block. */
  looksIn(block: Block, { from, to }: Stretch): readonly CharacterLook[] {
    const base = blockLook(block)
    return sliceRuns(contentOf(block).runs, from, to).map(({ look }) => ({ ...base, ...look }))
  }

  /** Changes how the characters of a stretch look. What the whole text has in common is the block's from then on. */
  restyle(block: Block, stretch: Stretch, change: (look: CharacterLook) => Partial<CharacterLook>): void {
    const { blocks } = this.engine
    const { from, to } = stretch
    const base = blockLook(block)
    const content = contentOf(block)
    const isWhole = from === 0 && to >= content.text.length
    if (from === to && !isWhole) return
    const looks = this.looksIn(block, stretch).map(change)
    const first = itemAt(looks, 0)
    if (!isWhole || looks.some((other) => !sameValue(other, first))) {
      const changed = restyleRuns(content, from, to, (look) => ({ ...look, ...change({ ...base, ...look }) }))
      writeContent(blocks, block, changed)
      return
    }
    writeBlockLook(blocks, block, first)
    const isLeft = ([name]: readonly [string, unknown]) => !Object.hasOwn(first, name)
    const left = (look: Partial<CharacterLook>) => Object.fromEntries(Object.entries(look).filter(isLeft))
    writeContent(blocks, block, restyleRuns(content, from, to, left))
  }

  /** Texts that are selected with other blocks may soon be combined with them, which needs their outlines. */
  private prepareFontsOfSelection(): void {
    const { blocks } = this.engine
    const selected = blocks.document.values.selection.flatMap((id) => blocks.get(id) ?? [])
    if (selected.length < 2) return
    for (const block of selected.filter(isText)) {
      const looks = this.looksIn(block, { from: 0, to: block.values['text/text'].length })
      const files = [...looks.map(({ font }) => font.uri), ...this.letterFonts.filesFor(this.signsIn(block))]
      for (const file of files) this.openFonts.prepare(file)
    }
  }
}
