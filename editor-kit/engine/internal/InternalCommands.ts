import type { BlockId, SceneLayout, Vec2 } from 'editor-kit/module'
import type { KeyRecord } from './toEngineKeyEvent'

/** Positions and distances are device pixels relative to the canvas; time stamps are milliseconds. */
interface InputRecord {
  readonly timestamp: number
}

export interface PointerRecord extends InputRecord {
  readonly position: Vec2
  readonly isTouch: boolean
}

export interface PointerButtonRecord extends PointerRecord {
  /** 0 main, 1 secondary, 2 middle, 255 any other. */
  readonly button: number
  /** 1 pressed, 0 released. */
  readonly state: 0 | 1
  readonly shiftIsHeld: boolean
  readonly commandIsHeld: boolean
  readonly altIsHeld: boolean
  readonly cancelled: boolean
}

export interface GestureRecord extends InputRecord {
  /** 0 start, 1 change, 2 end. */
  readonly state: 0 | 1 | 2
  readonly touchPoints: readonly Vec2[]
}

export interface AssetDragRecord extends InputRecord {
  /** 0 entered, 1 moves, 2 left and may come back, 3 dropped, 4 over. */
  readonly phase: 0 | 1 | 2 | 3 | 4
  readonly position: Vec2
  /** 0 none, 1 image, 2 video, 3 audio, 4 text, 5 other. */
  readonly contentKind: number
  readonly sourceID: string
  readonly assetID: string
}

interface SceneElement {
  readonly id: BlockId
  readonly typeId: string
  readonly isSelectable: boolean
}

export interface LoadedElement {
  readonly id: BlockId
  /** The block that it was copied from, and that block's parent at the time. */
  readonly sourceId: BlockId
  readonly sourceParent: BlockId
}

export interface ClampResult {
  readonly sceneSize: Vec2
  /** 0 to 100 on each axis. */
  readonly scrollPercentage: Vec2
}

export const sceneLayoutNumbers = {
  Free: 0,
  VerticalStack: 1,
  HorizontalStack: 2,
  DepthStack: 3,
} as const satisfies Record<SceneLayout, number>

/** Every internal command with its parameters and its answer. */
export interface InternalCommands {
  'ozm/render'(): void
  'trelvo/clampCameraAndRender'(padding: {
    readonly horizontalPaddingInPixels: number
    readonly verticalPaddingInPixels: number
  }): ClampResult
  'ozm/editor/setAbsoluteCropTranslation'(translation: { readonly value: Vec2 }): void
  /** A named undo step; the flag says that undoing it moves the camera back too. */
  'ozm/editor/history/createSnapshot'(step: readonly [name: string, resyncCamera: boolean]): void
  'ozm/scene/changeLayout'(
    change: readonly [scene: BlockId, layout: number, spacing: number, spacingInScreenSpace: boolean],
  ): void
  'ozm/scene/getAll'(): readonly SceneElement[]
  'ozm/loadElements'(elements: {
    readonly elementsContent: string
    readonly setHidden: boolean
  }): readonly LoadedElement[]
  'ozm/inputs/keyboardkey'(key: KeyRecord): void
  'ozm/inputs/mousemove'(pointer: PointerRecord): void
  'ozm/inputs/mousebutton'(button: PointerButtonRecord): void
  'ozm/inputs/touchpan'(gesture: GestureRecord & { readonly panDistance: Vec2 }): void
  'ozm/inputs/touchpinch'(gesture: GestureRecord & { readonly scale: number }): void
  'ozm/inputs/touchrotate'(gesture: GestureRecord & { readonly rotation: number }): void
  'ozm/inputs/drag'(drag: AssetDragRecord): void
  'ozm/text/compositionStart'(): void
  /** The cursor counts code points. */
  'ozm/text/compositionUpdate'(composed: { readonly value: string; readonly cursorPosition: number }): void
  'ozm/text/compositionEnd'(): void
  'ozm/text/selectAllText'(): void
}
