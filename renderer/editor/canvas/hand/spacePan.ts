import { holdCursor, type TrelvoEngine } from 'editor-kit'
import { closestAcrossShadow } from './closestAcrossShadow'

/** On screen, from the canvas's upper left corner. */
export type ScreenBox = readonly [x: number, y: number, width: number, height: number]

interface PannedEditor {
  readonly engine: TrelvoEngine
}

const typedInto = 'input, textarea, select'
/** Not what stands for the elements on the canvas, one of which has the focus while the canvas is worked on. */
const pressedBySpace =
  ':is(button, summary, [role=button], [role^=menuitem], [role=option], [role=tab]):not([data-ozm-canvas-layer-id])'

/**
 * While Space is held the canvas is dragged like a sheet of paper, as far as there is more of it than can be seen. Space that
 * is pressed and let go is a tap. The returned function ends it.
 */
export function installSpacePan(
  { engine }: PannedEditor,
  contentBounds?: () => ScreenBox | undefined,
  onTap?: () => void,
): () => void {
  const { element, editor } = engine
  const view = element?.ownerDocument.defaultView
  if (!element || !view) return () => {}
  let isHeld = false
  let hasDragged = false
  let drag: { readonly pointer: number; readonly x: number; readonly y: number } | undefined
  let giveCursorBack: (() => void) | undefined
  /** The pointer has come to the canvas. One that merely rests there means nothing. */
  let isPointedAt = false
  /** Since the last click. */
  let isLedByKeys = false

  const showCursor = (cursor: 'grab' | 'grabbing') => {
    giveCursorBack ??= holdCursor(element)
    element.style.cursor = cursor
  }
  const endDrag = () => {
    if (drag && element.hasPointerCapture(drag.pointer)) element.releasePointerCapture(drag.pointer)
    drag = undefined
  }
  const reset = () => {
    isHeld = false
    hasDragged = false
    endDrag()
    giveCursorBack?.()
    giveCursorBack = undefined
  }
  const isTyping = (event: Event) => editor.getEditMode() === 'Text' || event.composedPath().some(isTypedInto)
  /**
   * Space is the key of buttons, too. One that was clicked keeps it until the pointer comes to the canvas, one that was reached by
   * keys or asks in a dialog keeps it for good. Outside of this editor everything does so.
   */
  const pressesSomethingElse = (event: Event): boolean => {
    const path = event.composedPath()
    const [focused] = path
    if (!(focused instanceof Element) || focused === element.ownerDocument.body) return false
    if (isPointedAt && !isLedByKeys && !focused.closest('dialog, [aria-modal=true]')) return false
    const surface = closestAcrossShadow(element, '.brisel-editor-surface')
    return !(surface && path.includes(surface)) || focused.matches(pressedBySpace)
  }

  const listening = new AbortController()
  const listen = <Name extends keyof WindowEventMap>(name: Name, take: (event: WindowEventMap[Name]) => boolean) =>
    view.addEventListener(
      name,
      (event) => {
        if (!take(event)) return
        event.preventDefault()
        event.stopImmediatePropagation()
      },
      { capture: true, signal: listening.signal },
    )

  listen('keydown', (event) => {
    if (/^(Tab|Arrow)/.test(event.key)) isLedByKeys = true
    if (event.code !== 'Space' || event.metaKey || event.ctrlKey || event.altKey || isTyping(event)) return false
    // Other tabs keep their editors, which listen, too.
    if (element.clientWidth === 0 || (!isHeld && pressesSomethingElse(event))) return false
    if (!isHeld) hasDragged = false
    isHeld = true
    if (!drag) showCursor('grab')
    return true
  })
  listen('keyup', (event) => {
    if (event.code !== 'Space' || !isHeld) return false
    const isTap = !hasDragged && !isTyping(event)
    reset()
    if (isTap) onTap?.()
    return true
  })
  listen('pointerdown', (event) => {
    isLedByKeys = false
    if (!isHeld || event.button !== 0 || !event.composedPath().includes(element)) return false
    hasDragged = true
    drag = { pointer: event.pointerId, x: event.clientX, y: event.clientY }
    element.setPointerCapture(event.pointerId)
    showCursor('grabbing')
    return true
  })
  listen('pointermove', (event) => {
    const { pointerId, clientX, clientY } = event
    isPointedAt = event.composedPath().includes(element)
    if (drag?.pointer !== pointerId) return false
    moveContent(engine, clientX - drag.x, clientY - drag.y, contentBounds?.())
    drag = { pointer: pointerId, x: clientX, y: clientY }
    return true
  })
  const letGo = ({ pointerId }: PointerEvent) => {
    if (drag?.pointer !== pointerId) return false
    endDrag()
    showCursor('grab')
    return true
  }
  listen('pointerup', letGo)
  listen('pointercancel', letGo)
  view.addEventListener('blur', reset, listening)
  return () => {
    reset()
    listening.abort()
  }
}

/** Moves what the canvas shows by so many pixels, along each axis on which `bounds` doesn't fit. */
function moveContent({ block, scene, editor, element }: TrelvoEngine, x: number, y: number, bounds?: ScreenBox): void {
  const [camera] = block.findByType('camera')
  const page = scene.get() === null ? null : scene.getCurrentPage()
  if (!element || camera === undefined || page === null) return
  const pageBox = block.getScreenSpaceBoundingBoxXYWH([page])
  const pixelsPerUnit = pageBox[2] / block.getWidth(page)
  if (!(pixelsPerUnit > 0 && Number.isFinite(pixelsPerUnit))) return
  const [, , width, height] = bounds ?? pageBox
  const { left, right, top, bottom } = editor.getSafeAreaInsets()
  if (width > element.clientWidth - left - right)
    block.setPositionX(camera, block.getPositionX(camera) - x / pixelsPerUnit)
  if (height > element.clientHeight - top - bottom)
    block.setPositionY(camera, block.getPositionY(camera) - y / pixelsPerUnit)
}

const isTypedInto = (target: EventTarget) =>
  target instanceof HTMLElement && (target.isContentEditable || target.matches(typedInto))
