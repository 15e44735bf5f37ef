import { clamp } from 'basics/numbers'
import type { Vec2 } from 'editor-kit/module'
import type { Block } from '../../document'
import { isText } from '../../document'
import type { Engine } from '../../Engine'
import { invert, type Matrix, mapPoint, multiply } from '../../geometry'
import { plainBreaks, replaceStretch } from '../content/edit'
import type { Stretch } from '../content/paragraphs'
import { referencesIn } from '../content/references'
import { contentOf, writeContent } from '../content/TextContent'
import type { Place } from '../layout/LaidParagraph'
import type { Texts } from '../Texts'
import { placeInLayout } from '../textInFrame'
import { changedStretch } from './changedStretch'
import {
  type CaretGround,
  type Direction,
  deletion,
  moveCaret,
  paragraphUnder,
  type Reach,
  wordUnder,
} from './movement'

/** What a drag selects by: the first click of a row sets the caret, the second takes a word, the third a paragraph. */
type Grain = 'character' | 'word' | 'paragraph'

/** Whoever aims at the last letter often lands behind it, and an empty text has no width. */
const edgePixels = 8

interface Session {
  readonly block: Block
  /** Where the selection was begun; the caret is at the other end. */
  anchor: Stretch
  caret: Place
  grain: Grain
  wantedX: number | undefined
  /** What an input method is still working on. */
  composed: Stretch | undefined
}

/** The caret and selection in the text that a person edits, and everything that is typed there. */
export class Typing {
  /** When the caret last moved: it stays lit for a while. */
  lastMove = 0
  private session: Session | undefined
  private isWriting = false
  private readonly engine: Engine
  private readonly texts: Texts

  constructor(engine: Engine, texts: Texts) {
    this.engine = engine
    this.texts = texts
    const { blocks, modes } = engine
    texts.selectionIn = (block) => {
      const { selection } = this
      return this.block === block && selection.from < selection.to ? selection : undefined
    }
    modes.onChange.add(() => {
      if (modes.canvas === 'Text') this.open()
      else this.end()
    })
    blocks.observe({
      hearsOfHelpers: true,
      removed: (block) => {
        if (block === this.session?.block) modes.set('Transform')
      },
      changed: (block, field, before) => {
        if (block === blocks.document && field === 'selection') this.followSelection()
        const { session } = this
        if (session && block === session.block && field === 'text/text' && !this.isWriting)
          this.followText(session, before as string, block.values['text/text'])
      },
    })
  }

  /** The text that is edited: the one selected block while the mode is `Text`, if it is a text that may be edited. */
  get block(): Block | undefined {
    return this.open()?.block
  }

  /** Equal ends for a caret. */
  get selection(): Stretch {
    const session = this.open()
    return session ? stretchOf(session) : { from: -1, to: -1 }
  }

  get selectedText(): string {
    const { from, to } = this.selection
    return this.block?.values['text/text'].slice(Math.max(0, from), Math.max(0, to)) ?? ''
  }

  get composed(): Stretch | undefined {
    return this.open()?.composed
  }

  get caret(): Place | undefined {
    return this.open()?.caret
  }

  select({ from, to }: Stretch): void {
    const session = this.open()
    if (!session) return
    const { length } = session.block.values['text/text']
    const [start, end] = [clamp(from, 0, length), clamp(to, 0, length)]
    session.anchor = { from: start, to: start }
    this.moveTo(session, { position: end, isBehind: false }, true)
  }

  selectAll(): void {
    const { block } = this
    if (block) this.select({ from: 0, to: block.values['text/text'].length })
  }

  /** Whether a point of the canvas, in device pixels, lies in the edited text or right beside it. */
  isOver(point: Vec2): boolean {
    const { block } = this
    const place = block && this.toBlock(block, point)
    if (!place) return false
    const { width, height } = this.engine.geometry.size(block)
    const near = edgePixels / this.engine.zoomPerUnit
    return place.x >= -near && place.y >= -near && place.x <= width + near && place.y <= height + near
  }

  /** A press of the pointer in the text; `clicks` counts those in quick succession. */
  press(point: Vec2, { clicks = 1, extends: isExtending = false } = {}): void {
    const session = this.open()
    const place = session && this.placeAt(session.block, point)
    if (!place) return
    session.grain = clicks === 1 ? 'character' : clicks === 2 ? 'word' : 'paragraph'
    if (!isExtending) session.anchor = this.grainAt(session, place)
    this.reach(session, place)
  }

  /** The pointer moves on while it is held. */
  drag(point: Vec2): void {
    const session = this.open()
    const place = session && this.placeAt(session.block, point)
    if (place) this.reach(session, place)
  }

  move(direction: Direction, reach: Reach, isExtending: boolean): void {
    const session = this.open()
    if (!session) return
    const { from, to } = stretchOf(session)
    if (!isExtending && from < to && reach === 'step' && (direction === 'left' || direction === 'right')) {
      this.moveTo(session, { position: direction === 'left' ? from : to, isBehind: false }, false)
      return
    }
    const { place, wantedX } = moveCaret(this.ground(session.block), session.caret, direction, reach, session.wantedX)
    this.moveTo(session, place, isExtending)
    session.wantedX = wantedX
  }

  /** Puts characters in the place of the selection. */
  insert(characters: string): void {
    const session = this.open()
    if (!session) return
    this.replace(session, stretchOf(session), plainBreaks(characters))
  }

  delete(isForwards: boolean, reach: Reach): void {
    const session = this.open()
    if (!session) return
    const selected = stretchOf(session)
    const gone =
      selected.from < selected.to ? selected : deletion(this.ground(session.block), session.caret, isForwards, reach)
    if (gone.from < gone.to) this.replace(session, gone, '')
  }

  startComposition(): void {
    const session = this.open()
    if (session) session.composed = stretchOf(session)
  }

  /** `caret` counts from the beginning of the composed text. */
  compose(text: string, caret: number): void {
    const session = this.open()
    if (!session) return
    const { from, to } = session.composed ?? stretchOf(session)
    this.replace(session, { from, to }, text)
    session.composed = { from, to: from + text.length }
    this.moveTo(session, { position: from + caret, isBehind: false }, false)
  }

  endComposition(): void {
    const session = this.open()
    if (!session?.composed) return
    session.composed = undefined
    this.addStep(session)
    this.tell()
  }

  /** From the block's own coordinates to device pixels of the canvas. */
  toCanvas(block: Block): Matrix {
    return multiply(this.engine.sceneToCanvas, this.engine.geometry.toScene(block))
  }

  private open(): Session | undefined {
    const { blocks, modes, permissions } = this.engine
    if (modes.canvas !== 'Text') return undefined
    const [id, ...others] = blocks.document.values.selection
    const block = id === undefined || others.length > 0 ? undefined : blocks.get(id)
    if (!block || !isText(block) || !permissions.allows(block, 'text/edit')) return undefined
    if (this.session?.block !== block) {
      // Whoever begins without pointing at a place may write over everything at once.
      const end = block.values['text/text'].length
      this.session = {
        block,
        anchor: { from: 0, to: 0 },
        caret: { position: end, isBehind: false },
        grain: 'character',
        wantedX: undefined,
        composed: undefined,
      }
      this.lastMove = performance.now()
    }
    return this.session
  }

  private end(): void {
    this.session = undefined
    this.engine.histories.closeBurst()
  }

  private followSelection(): void {
    const { blocks, modes } = this.engine
    if (this.session && !blocks.document.values.selection.includes(this.session.block.id)) modes.set('Transform')
  }

  /** Somebody else has changed the text, as an undo does: the caret goes to where that happened. */
  private followText(session: Session, before: string, after: string): void {
    session.composed = undefined
    session.anchor = { from: 0, to: 0 }
    this.moveTo(session, { position: changedStretch(before, after).to, isBehind: false }, false)
  }

  private replace(session: Session, { from, to }: Stretch, inserted: string): void {
    const { block } = session
    const { blocks } = this.engine
    this.isWriting = true
    try {
      writeContent(blocks, block, replaceStretch(contentOf(block), from, to, inserted))
    } finally {
      this.isWriting = false
    }
    this.moveTo(session, { position: from + inserted.length, isBehind: false }, false)
    if (!session.composed) this.addStep(session)
  }

  /** What is typed into a helper is written to its place, and becomes a step, when the typing ends. */
  private addStep({ block }: Session): void {
    const { blocks, histories } = this.engine
    if (!blocks.isHelper(block)) histories.addTyping()
  }

  private moveTo(session: Session, caret: Place, isExtending: boolean): void {
    session.caret = caret
    session.wantedX = undefined
    if (!isExtending) session.anchor = { from: caret.position, to: caret.position }
    this.tell()
  }

  private tell(): void {
    this.lastMove = performance.now()
    this.engine.events.editorState.announce()
    this.engine.screen.refreshOverlays()
  }

  /** Selects from where the pointer was pressed to where it is, by whole words or paragraphs after several clicks. */
  private reach(session: Session, place: Place): void {
    if (session.grain === 'character') {
      const isAtAnchor = session.anchor.from === place.position
      this.moveTo(session, place, !isAtAnchor)
      return
    }
    const { from, to } = this.grainAt(session, place)
    const isBefore = from < session.anchor.from
    this.moveTo(session, { position: isBefore ? from : to, isBehind: !isBefore }, true)
  }

  private grainAt({ block, grain }: Session, place: Place): Stretch {
    if (grain === 'character') return { from: place.position, to: place.position }
    return grain === 'word' ? wordUnder(this.ground(block), place) : paragraphUnder(block.values['text/text'], place)
  }

  private ground(block: Block): CaretGround {
    const text = block.values['text/text']
    const references = referencesIn(text, this.engine.blocks.document.values.variables)
    return { text, references, layout: this.texts.inFrame(block).layout }
  }

  private placeAt(block: Block, point: Vec2): Place | undefined {
    const place = this.toBlock(block, point)
    if (!place) return undefined
    const framed = this.texts.inFrame(block)
    const { x, y } = placeInLayout(framed, place)
    return framed.layout.placeAt(x, y)
  }

  private toBlock(block: Block, point: Vec2): Vec2 | undefined {
    const inverse = invert(this.toCanvas(block))
    return inverse && mapPoint(inverse, point)
  }
}

/** From one end of the anchor to the caret, whichever side that is on. */
const stretchOf = ({ anchor, caret: { position } }: Session): Stretch => ({
  from: Math.min(anchor.from, position),
  to: Math.max(anchor.to, position),
})
