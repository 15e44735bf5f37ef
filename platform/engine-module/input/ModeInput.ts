import type { CursorType, Vec2 } from 'editor-kit/module'

/** Where the pointer is, and which keys are held beside it. */
export interface Pointer {
  /** Device pixels on the canvas. */
  readonly place: Vec2
  /** The same in scene coordinates. */
  readonly scene: Vec2
  readonly isTouch: boolean
  readonly keys: HeldKeys
  /** Of a press: 2 for the second one of a double click, and so on. */
  readonly clicks: number
}

export interface HeldKeys {
  readonly shift: boolean
  /** Command or Control. */
  readonly command: boolean
  readonly alt: boolean
}

export interface Cursor {
  readonly type: CursorType
  /** Radians. */
  readonly rotation: number
}

export const cursor = (type: CursorType, rotation = 0): Cursor => ({ type, rotation })

/**
 * What the pointer does in one edit mode. Whoever lets a person edit something on the canvas enters it in `Hands.modes`; only
 * the main button and single fingers come here.
 */
export interface ModeInput {
  /** Nothing when the press is none of this mode's: `Transform` is put back and takes it. */
  press(pointer: Pointer): Press | undefined
  /** The pointer is there without a button, or has left the canvas. */
  hover(pointer: Pointer | undefined): Cursor
  /** A double click has brought the person here. */
  enter?(pointer: Pointer): void
}

/** What may become of a press. */
export interface Press {
  /** Begins once the pointer has moved far enough. */
  readonly drag?: (pointer: Pointer) => Drag | undefined
  /** At the release, unless it was dragged. */
  readonly click?: () => void
  /** The drag begins with the first movement: nothing else can be meant. */
  readonly isHandle?: boolean
  /** However it ends, before anything else. */
  readonly end?: () => void
}

export interface Drag {
  /** Follows the pointer and the keys that are held, once a frame. */
  move(pointer: Pointer): void
  /** Released. */
  drop?(): void
  /** Everything is to be as before the press. */
  cancel?(): void
  readonly cursor?: Cursor
}
