import { inTurn } from 'basics/lists'
import type { Vec2 } from 'editor-kit/module'
import { isPage } from '../../canvas'
import type { Block } from '../../document'
import type { Engine } from '../../Engine'
import type { Scope, SettingKey } from '../../editor'
import { type Corners, type Matrix, mapPoint, multiply } from '../../geometry'
import { type Cursor, cursor } from '../ModeInput'
import { angleOf, placeIn, type SelectionFrame } from './SelectionFrame'

export type HandleAction = 'scale' | 'resize' | 'rotate' | 'move'

export interface Handle {
  readonly action: HandleAction
  /** The corner or side of the frame: −1, 0 or 1 on each axis. */
  readonly side: Vec2
  /** Its middle, in device pixels. */
  readonly place: Vec2
}

/** Screen pixels. */
const sizes = {
  /** A frame with shorter sides gives its corners no room, and one that is smaller altogether can hardly be grabbed. */
  roomForCorner: 10,
  roomForGrabbing: 24,
  /** Between two corners. Sides are what gives even a single line of text its width. */
  roomForSide: 40,
  roomForSideOfText: 24,
  /** From the lower side of the frame to the handles below it. */
  below: 26,
  /** From one handle below the frame to the next. */
  apart: 30,
} as const

/** How near to a handle, and to a side as a whole, the pointer means it. */
const reaches = { mouse: 11, finger: 22, side: 5 } as const

/** Places of a frame, as `side` of a handle. */
export const corners: readonly Vec2[] = [
  { x: -1, y: -1 },
  { x: 1, y: -1 },
  { x: 1, y: 1 },
  { x: -1, y: 1 },
]
export const sides: readonly Vec2[] = [
  { x: 0, y: -1 },
  { x: 1, y: 0 },
  { x: 0, y: 1 },
  { x: -1, y: 0 },
]

/** What a person may do with the selection by handles, and whether it is shown only where there is room. */
interface Rule {
  readonly setting: SettingKey & `controlGizmo/${string}`
  readonly scope: Scope
  readonly page: SettingKey & `page/${string}`
}

const rules: Readonly<Record<HandleAction, Rule>> = {
  scale: {
    setting: 'controlGizmo/scaleHandlesVisibility',
    scope: 'layer/resize',
    page: 'page/allowResizeInteraction',
  },
  resize: {
    setting: 'controlGizmo/resizeHandlesVisibility',
    scope: 'layer/resize',
    page: 'page/allowResizeInteraction',
  },
  rotate: {
    setting: 'controlGizmo/rotateHandlesVisibility',
    scope: 'layer/rotate',
    page: 'page/allowRotateInteraction',
  },
  move: { setting: 'controlGizmo/moveHandleVisibility', scope: 'layer/move', page: 'page/allowMoveInteraction' },
}

/** Whether a person may do something with a block: locks, scopes and the rules for pages. */
export function isAllowed({ geometry, permissions, settings }: Engine, block: Block, action: HandleAction): boolean {
  if (block.values.transformLocked || !permissions.allows(block, rules[action].scope)) return false
  if (!isPage(block)) return true
  return settings.get(rules[action].page) === true && !(action === 'move' && geometry.isStacked(block))
}

/** The handles around a selection. A hidden one is not there at all. */
export function handlesOf(engine: Engine, selected: readonly Block[], frame: SelectionFrame): readonly Handle[] {
  const { pixelRatio } = engine.viewpoint
  const toCanvas = multiply(engine.sceneToCanvas, frame.toScene)
  const scale = Math.hypot(toCanvas.a, toCanvas.b) / pixelRatio
  const [width, height] = [frame.size.width * scale, frame.size.height * scale]
  const [short, long] = width < height ? [width, height] : [height, width]
  const shows = (action: HandleAction, hasRoom: boolean) => {
    const visibility = engine.settings.get(rules[action].setting)
    const isWanted = visibility === 'always' || (visibility === 'auto' && hasRoom)
    return isWanted && selected.length > 0 && selected.every((block) => isAllowed(engine, block, action))
  }
  const at = (side: Vec2) => mapPoint(toCanvas, placeIn(frame.size, side))

  const hasCorners = shows('scale', short >= sizes.roomForCorner && long >= sizes.roomForGrabbing)
  const hangsOnText = selected.some(({ values }) => values.heightMode === 'Auto')
  const sideHasRoom = ({ x }: Vec2) => {
    const [length, along] = x === 0 ? [width, height] : [height, width]
    // The height of a text follows its lines.
    if (x === 0 && hangsOnText) return false
    if (!hasCorners) return along >= sizes.roomForGrabbing
    return length >= (hangsOnText ? sizes.roomForSideOfText : sizes.roomForSide)
  }
  const below = belowFrame(toCanvas, at({ x: 0, y: 1 }), pixelRatio)
  const hasRotation = shows('rotate', long >= sizes.roomForGrabbing)
  return [
    ...(hasCorners ? corners.map((side) => ({ action: 'scale' as const, side, place: at(side) })) : []),
    ...sides
      .filter((side) => shows('resize', sideHasRoom(side)))
      .map((side) => ({ action: 'resize' as const, side, place: at(side) })),
    ...(hasRotation ? [{ action: 'rotate' as const, side: { x: 0, y: 1 }, place: below(0) }] : []),
    ...(shows('move', long < sizes.roomForGrabbing)
      ? [{ action: 'move' as const, side: { x: 0, y: 0 }, place: below(hasRotation ? 1 : 0) }]
      : []),
  ]
}

/** Places for round handles in a row below the frame, whichever way it is turned. */
export function belowFrame({ a, b }: Matrix, { x, y }: Vec2, pixelRatio: number): (index: number) => Vec2 {
  const length = Math.hypot(a, b) || 1
  const right = { x: a / length, y: b / length }
  return (index) => {
    const [along, down] = [index * sizes.apart * pixelRatio, sizes.below * pixelRatio]
    return { x: x + right.x * along - right.y * down, y: y + right.y * along + right.x * down }
  }
}

/**
 * The handle that a pointer means. A side can be grabbed everywhere along it, and the middle of a frame always means the blocks
 * themselves, however small they are.
 */
export function handleAt(
  handles: readonly Handle[],
  corners: Corners,
  point: Vec2,
  { pixelRatio, isTouch }: { readonly pixelRatio: number; readonly isTouch: boolean },
): Handle | undefined {
  const away = ({ place }: Handle) => Math.hypot(place.x - point.x, place.y - point.y) / pixelRatio
  const [nearest] = handles.toSorted((a, b) => away(a) - away(b))
  const room = roomInside(corners, point) / pixelRatio
  if (nearest && away(nearest) <= Math.min(room, isTouch ? reaches.finger : reaches.mouse)) return nearest
  if (isTouch) return undefined
  return handles.find(({ action, side }) => {
    const first = sides.findIndex(({ x, y }) => x === side.x && y === side.y)
    if (action !== 'resize' || first < 0) return false
    return (
      distanceToLine(point, inTurn(corners, first), inTurn(corners, first + 1)) / pixelRatio <=
      Math.min(room, reaches.side)
    )
  })
}

/** How far handles reach at a point: within a frame for a third of its shorter side, and anywhere outside. */
function roomInside([corner, next, , last]: Corners, point: Vec2): number {
  const along = (end: Vec2) => {
    const [x, y] = [end.x - corner.x, end.y - corner.y]
    const length = Math.hypot(x, y)
    return { length, place: ((point.x - corner.x) * x + (point.y - corner.y) * y) / length }
  }
  const [across, down] = [along(next), along(last)]
  const isInside = [across, down].every(({ length, place }) => place >= 0 && place <= length)
  return isInside ? Math.min(across.length, down.length) / 3 : Number.POSITIVE_INFINITY
}

function distanceToLine(point: Vec2, start: Vec2, end: Vec2): number {
  const [x, y] = [end.x - start.x, end.y - start.y]
  const share = ((point.x - start.x) * x + (point.y - start.y) * y) / (x * x + y * y || 1)
  const near = Math.min(1, Math.max(0, share))
  return Math.hypot(point.x - start.x - x * near, point.y - start.y - y * near)
}

/** The cursor over a handle: arrows along the way in which it moves. */
export function cursorOf({ action, side }: Handle, frame: SelectionFrame): Cursor {
  if (action === 'rotate') return cursor('Rotate')
  if (action === 'move') return cursor('Move')
  const turned = angleOf(frame)
  if (side.x === 0 || side.y === 0) return cursor('Resize', turned + (side.x === 0 ? Math.PI / 2 : 0))
  return cursor('Resize', turned + (side.x === side.y ? Math.PI / 4 : (3 * Math.PI) / 4))
}
