import type { BlockId } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'

/** Pixels from which on a press is a drag. */
const dragDistance = 6
const noticePause = 2500

interface Press {
  readonly pointer: number
  readonly x: number
  readonly y: number
}

/** Tells a person who drags an element of a locked layout why it stays where it is. The returned function ends it. */
export function installLockedMoveFeedback(
  { engine, ui }: Pick<TrelvoEditorSDK, 'engine' | 'ui'>,
  isLocked: () => boolean,
): () => void {
  const { element, editor } = engine
  const view = element?.ownerDocument.defaultView
  if (!element || !view) return () => {}
  let press: Press | undefined
  let lastNotice = Number.NEGATIVE_INFINITY
  const mayTell = () => isLocked() && editor.getEditMode() === 'Transform'

  const check = ({ pointerId, clientX, clientY }: PointerEvent) => {
    if (press?.pointer !== pointerId || Math.hypot(clientX - press.x, clientY - press.y) < dragDistance) return
    if (!mayTell() || editor.getGlobalScope('layer/move') !== 'Deny') return
    const { left, top } = element.getBoundingClientRect()
    // The press itself may have selected an element by the next move.
    if (!hitsElement(engine, press.x - left, press.y - top)) return
    press = undefined
    if (Date.now() - lastNotice < noticePause) return
    lastNotice = Date.now()
    ui.showNotification({ type: 'info', message: 'Unlock Layout to move elements.', duration: 'short' })
  }
  const forget = () => {
    press = undefined
  }
  const listening = new AbortController()
  const listen = (
    name: 'pointerdown' | 'pointermove' | 'pointerup' | 'pointercancel',
    take: (event: PointerEvent) => void,
  ) => view.addEventListener(name, take, { capture: true, signal: listening.signal })
  listen('pointerdown', (event) => {
    if (event.button !== 0 || !event.composedPath().includes(element) || !mayTell()) return
    press = { pointer: event.pointerId, x: event.clientX, y: event.clientY }
  })
  listen('pointermove', (event) => event.buttons !== 0 && check(event))
  listen('pointerup', (event) => {
    check(event)
    forget()
  })
  listen('pointercancel', forget)
  view.addEventListener('blur', forget, listening)
  return () => listening.abort()
}

/** Whether somebody who drags from there means an element, and neither a page nor the ground. */
function hitsElement({ block, scene }: TrelvoEditorSDK['engine'], x: number, y: number): boolean {
  const isHit = (id: BlockId) => {
    if (!block.isValid(id) || block.getType(id) === '//zv.zelvan.ozm/page' || !block.isVisible(id)) return false
    const [left, top, width, height] = block.getScreenSpaceBoundingBoxXYWH([id]) as [number, number, number, number]
    return width > 0 && height > 0 && x >= left && x <= left + width && y >= top && y <= top + height
  }
  const selected = block.findAllSelected()
  if (selected.length > 0) return selected.some(isHit)
  const isHitWithin = (parent: BlockId): boolean =>
    block.getChildren(parent).some((id) => (block.getBool(id, 'selectionEnabled') && isHit(id)) || isHitWithin(id))
  return scene.get() !== null && scene.getPages().some(isHitWithin)
}
