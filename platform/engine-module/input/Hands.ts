import type { Vec2 } from 'editor-kit/module'
import { select, selectedBlocks } from '../blocks'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import type { CanvasMode } from '../editor'
import { invert, mapPoint } from '../geometry'
import { noFeedback } from './Feedback'
import { followKeys } from './followKeys'
import { type Cursor, cursor, type Drag, type HeldKeys, type ModeInput, type Pointer, type Press } from './ModeInput'
import { selectForMenu } from './targets'

/** Positions are device pixels on the canvas; infinite ones: the pointer has left it. */
export interface PointerRecord {
  readonly position: Vec2
  readonly isTouch: boolean
  readonly timestamp: number
}

export interface ButtonRecord extends PointerRecord {
  /** 0 main, 1 secondary, 2 middle, 255 any other. */
  readonly button: number
  /** 1 pressed, 0 released. */
  readonly state: 0 | 1
  readonly shiftIsHeld: boolean
  readonly commandIsHeld: boolean
  readonly altIsHeld: boolean
  readonly cancelled: boolean
}

interface Held {
  readonly button: number
  readonly start: Pointer
  readonly press: Press
  readonly selected: readonly Block[]
  readonly mode: string
  readonly stopFollowingKeys: () => void
  /** The pointer has gone too far for a click. */
  isDragged: boolean
  drag: Drag | undefined
}

/** As the records number them. */
const buttons = { main: 0, secondary: 1, middle: 2 } as const

const noKeys: HeldKeys = { shift: false, command: false, alt: false }

/** Milliseconds and screen pixels within which two presses make a double click; fingers land less exactly. */
const doubleClick = { milliseconds: 400, pixels: 6, touchPixels: 24 }
/** Screen pixels within which a released press was a click. */
const clickPixels = 3

/**
 * The pointer on the canvas, from press to release. What it does depends on the edit mode; here stands what all modes share.
 */
export class Hands {
  readonly modes = new Map<CanvasMode | 'None', ModeInput>()
  readonly feedback = noFeedback()
  /** As the canvas shows it. */
  cursor: Cursor = cursor('Arrow')
  private readonly engine: Engine
  private pointer: Pointer | undefined
  private held: Held | undefined
  private lastPress: { readonly time: number; readonly pointer: Pointer } | undefined
  private hasMoved = false
  private touchGestures = 0

  constructor(engine: Engine) {
    this.engine = engine
    engine.frame.on('work', () => this.catchUp())
    // Under a pointer that rests blocks come and go, and the view moves by keys. What a drag itself changes is no news to it.
    const lookAgain = ({ type }: Block) => {
      if (this.pointer && (!this.held || type.name === 'camera')) this.hasMoved = true
    }
    engine.blocks.observe({ changed: lookAgain, removed: lookAgain })
    engine.onEnd(() => this.held?.stopFollowingKeys())
  }

  /** From a press to its release, and while fingers move or turn something. */
  get isBusy(): boolean {
    return this.held !== undefined || this.touchGestures > 0
  }

  get pixelRatio(): number {
    return this.engine.viewpoint.pixelRatio
  }

  /** What lies under the pointer has changed. */
  refresh(): void {
    this.hasMoved = true
  }

  move({ position, isTouch }: PointerRecord): void {
    const isThere = Number.isFinite(position.x) && Number.isFinite(position.y)
    if (!isThere && this.held) return
    this.pointer = isThere ? this.pointerAt(position, isTouch, this.pointer?.keys ?? noKeys) : undefined
    this.hasMoved = true
  }

  press(record: ButtonRecord): void {
    if (this.held) return
    const { engine } = this
    const keys = { shift: record.shiftIsHeld, command: record.commandIsHeld, alt: record.altIsHeld }
    const pointer = { ...this.pointerAt(record.position, record.isTouch, keys), clicks: this.countClicks(record) }
    this.pointer = pointer
    this.lastPress = { time: record.timestamp, pointer }
    const before = { selected: selectedBlocks(engine.blocks), mode: engine.modes.name }
    const press = this.pressOf(record.button, pointer)
    this.hasMoved = true
    if (!press) return
    const stopFollowingKeys = followKeys({
      hold: (keys) => {
        if (this.pointer) this.pointer = { ...this.pointer, keys: { ...this.pointer.keys, ...keys } }
        this.hasMoved = true
      },
      takeBack: () => {
        const isUsed = this.held?.drag !== undefined
        if (isUsed) this.cancel()
        return isUsed
      },
    })
    const { button } = record
    this.held = { ...before, button, start: pointer, press, stopFollowingKeys, isDragged: false, drag: undefined }
  }

  release(record: ButtonRecord): void {
    if (this.held?.button !== record.button) return
    if (record.cancelled) {
      this.cancel()
      return
    }
    this.move(record)
    this.catchUp()
    const { drag, isDragged, press } = this.letGo()
    if (isDragged) drag?.drop?.()
    else press?.click?.()
    // A finger that has been lifted points at nothing.
    if (record.isTouch) this.pointer = undefined
    this.hasMoved = true
  }

  /** Puts everything back as it was before the press. */
  cancel(): void {
    const { drag, mode, selected } = this.letGo()
    if (!selected) return
    const { blocks, modes } = this.engine
    drag?.cancel?.()
    select(
      blocks,
      selected.filter((block) => blocks.has(block)),
    )
    this.hasMoved = true
    if (mode !== undefined && mode !== modes.name) modes.set(mode)
  }

  /** Takes hold of the view itself. */
  panFrom(start: Pointer): Drag {
    let last = start.place
    const move = ({ place }: Pointer) => {
      this.engine.viewpoint.scroll({ x: last.x - place.x, y: last.y - place.y })
      last = place
    }
    return { move }
  }

  /** Counts gestures of several fingers, which keep the interface out of the way as a press does. */
  touch(change: 1 | -1): void {
    this.touchGestures = Math.max(0, this.touchGestures + change)
  }

  /** Where a device pixel of the canvas lies in the scene. */
  toScene(place: Vec2): Vec2 {
    const inverse = invert(this.engine.sceneToCanvas)
    return inverse ? mapPoint(inverse, place) : { x: 0, y: 0 }
  }

  private get input(): ModeInput | undefined {
    return this.modes.get(this.engine.modes.canvas)
  }

  /** Once an update: a mouse reports more often than the screen shows. */
  private catchUp(): void {
    if (!this.hasMoved) return
    this.hasMoved = false
    const { held } = this
    // The view may have moved since the pointer did.
    const pointer = this.pointer && { ...this.pointer, scene: this.toScene(this.pointer.place) }
    if (held && pointer) {
      if (!held.isDragged && isFarEnough(held, pointer, this.pixelRatio)) {
        held.isDragged = true
        held.drag = held.press.drag?.(held.start)
      }
      held.drag?.move(pointer)
      if (held.drag?.cursor) this.show(held.drag.cursor)
    } else {
      this.feedback.hovered = undefined
      this.show(this.input?.hover(pointer) ?? cursor('Arrow'))
    }
    this.engine.screen.refreshOverlays()
  }

  private pressOf(button: number, pointer: Pointer): Press | undefined {
    switch (button) {
      case buttons.main:
        return this.pressInMode(pointer)
      case buttons.secondary:
        selectForMenu(this.engine, pointer)
        return undefined
      case buttons.middle:
        return { isHandle: true, drag: () => this.panFrom(pointer) }
      default:
        return undefined
    }
  }

  private pressInMode(pointer: Pointer): Press | undefined {
    const { modes } = this.engine
    const press = this.input?.press(pointer)
    if (press || modes.canvas === 'Transform' || modes.canvas === 'Playback') return press
    modes.set('Transform')
    return this.input?.press(pointer)
  }

  private letGo(): Partial<Held> {
    const held = this.held ?? {}
    this.held?.stopFollowingKeys()
    this.held?.press.end?.()
    this.held = undefined
    return held
  }

  private show(next: Cursor): void {
    if (next.type === this.cursor.type && next.rotation === this.cursor.rotation) return
    this.cursor = next
    this.engine.events.editorState.announce()
  }

  private pointerAt(place: Vec2, isTouch: boolean, keys: HeldKeys): Pointer {
    return { place, scene: this.toScene(place), isTouch, keys, clicks: 1 }
  }

  private countClicks({ position, timestamp, isTouch }: ButtonRecord): number {
    const { lastPress } = this
    if (!lastPress || timestamp - lastPress.time > doubleClick.milliseconds) return 1
    const { place, clicks } = lastPress.pointer
    const way = Math.hypot(position.x - place.x, position.y - place.y) / this.pixelRatio
    return way <= (isTouch ? doubleClick.touchPixels : doubleClick.pixels) ? clicks + 1 : 1
  }
}

function isFarEnough({ press, start }: Held, { place }: Pointer, pixelRatio: number): boolean {
  const way = Math.hypot(place.x - start.place.x, place.y - start.place.y)
  return press.isHandle ? way > 0 : way >= clickPixels * pixelRatio
}
