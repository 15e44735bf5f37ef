/*
 * Drives a sortable list of 5,001 layers through scrolling, selecting and dragging, one step per
 * call. The first call mounts the list, and later calls reuse it, so what one deed leaves behind
 * is there for the next.
 */
import { demoLayers } from 'editor-kit/ui/design-system/layer-list/testing/demoLayers'
import { SortableLayers } from 'editor-kit/ui/design-system/layer-list/testing/SortableLayers'
import { type MountedParts, mountParts } from 'editor-kit/ui/testing/mountParts'

/**
 * The leading spaces give the depth: none for the page, one for a group, two for its layers.
 */
const groups = Array.from({ length: 500 }, (_, group) =>
  [` Group ${group}`, ...Array.from({ length: 9 }, (_, index) => `  Layer ${group}.${index}`)].join('\n'),
)

/** What a person does, step after step: wheels and jumps, ever longer ranges, a drag over many rows. */
const deeds = {
  scrolling(list: HTMLElement, step: number) {
    // Steps 1 to 9 wheel on to 2,250, then step 10 jumps to 20,000.
    list.scrollTop = step % 10 ? list.scrollTop + 250 : step * 2000
  },
  selecting(list: HTMLElement, step: number) {
    // Queried anew at every step, as scrolling can change which rows exist.
    const rows = list.querySelectorAll('[data-layer-id]')
    if (step % 2) list.scrollTop = step * 4000
    else point('pointerdown', rows[step === 0 ? 0 : rows.length - 2]!, { shiftKey: step > 0 })
  },
  dragging(list: HTMLElement, step: number) {
    if (step === 0) point('pointerdown', list.querySelectorAll('[data-layer-id]')[4]!, { clientX: 60, clientY: 140 })
    point('pointermove', window, { clientX: 60 + (step % 3) * 12, clientY: 120 + 15 * step })
    // Ends the drag, so a run has to go from step 0 through step 39.
    if (step === 39) point('pointercancel', window, {})
  },
}
export type Deed = keyof typeof deeds

const point = (type: string, target: EventTarget, at: PointerEventInit) =>
  target.dispatchEvent(new PointerEvent(type, { bubbles: true, composed: true, pointerId: 1, ...at }))

let parts: MountedParts | undefined

/** Does one step and waits until the page has answered it. */
export async function act(deed: Deed, step: number): Promise<void> {
  if (!parts) {
    parts = await mountParts(document.body.appendChild(document.createElement('div')))
    parts.draw(
      <div style={{ height: 900, width: 280 }}>
        <SortableLayers layers={demoLayers(`Page\n${groups.join('\n')}`)} />
      </div>,
    )
  }
  const list = parts.root.querySelector<HTMLElement>('[role=tree]')!
  if (step === 0) list.scrollTop = 0
  // Lets the reset scroll position take effect before the deed begins.
  await new Promise(requestAnimationFrame)
  deeds[deed](list, step)
  await new Promise(requestAnimationFrame)
  await new Promise((resolve) => setTimeout(resolve))
}
