/*
 * Drives a sortable layer list in a real browser and checks dragging, keys, renaming, deleting,
 * and which rows are drawn. showLayers builds the layers from an indented outline, renders them
 * and hands back readers of the page along with a sender of pointer events. outline() tells the
 * layers last reported through onLayersChange, while names() and row() read the document itself.
 * Tests poll where a change may come a moment later.
 */
import { showPart } from 'editor-kit/ui/testing'
import { expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { getDeepActiveElement } from '../keyboard'
import { demoLayers, outlineOf } from './testing/demoLayers'
import { SortableLayers, type SortableLayersProps } from './testing/SortableLayers'

/**
 * One more space is one level deeper. The plus leaves Gc collapsed, so 4 has no row until the
 * group opens.
 */
const three = `
  Page
   Ga
    1
    2
   Gb
    3
   Gc+
    4`

async function showLayers(text: string, props: Partial<SortableLayersProps> = {}) {
  let layers = demoLayers(text)
  // The fixed height gives the list something to scroll within. With tabIndex -1 the panel can
  // hold the focus once the last row is gone.
  const { target } = await showPart(
    <div style={{ height: 320, width: 260 }} data-shortcut-scope="around" tabIndex={-1}>
      <SortableLayers
        layers={layers}
        onLayersChange={(now) => {
          layers = now
        }}
        {...props}
      />
    </div>,
  )
  const names = () => [...target.querySelectorAll('[role=treeitem]')].map((row) => row.ariaLabel)
  const row = (name: string) => target.querySelector<HTMLElement>(`[role=treeitem][aria-label="${name}"]`)!
  const selected = () => [...target.querySelectorAll('[aria-selected=true]')].map((each) => each.ariaLabel)
  const focused = () => getDeepActiveElement()?.ariaLabel
  /** A point of a row, 0.5 being its middle; `indent` counts from its start in pixels. */
  const point = (name: string, share = 0.5, indent = 60) => {
    const { left, top, height } = row(name).getBoundingClientRect()
    return { clientX: left + indent, clientY: top + share * height }
  }
  const send = (type: string, on: EventTarget, at: Partial<PointerEventInit>) =>
    on.dispatchEvent(new PointerEvent(type, { bubbles: true, composed: true, cancelable: true, pointerId: 1, ...at }))
  return { target, outline: () => outlineOf(layers), names, row, selected, focused, point, send }
}

/**
 * Makes an expected tree comparable with outline(): drops the line breaks at both ends and four
 * spaces of indentation, then adds one line break.
 */
const text = (strings: TemplateStringsArray) =>
  strings[0]!
    .replace(/^\n|\n *$/g, '')
    .replace(/^ {4}/gm, '')
    .concat('\n')

test('layers are sorted by dragging: into groups, between rows, and into a group that opens under them', async () => {
  const { outline, point, send, row, names, selected } = await showLayers(three)
  // Leaves the pointer pressed, so the caller has to send pointerup or pointercancel. Points are
  // measured anew for each step, as rows may have shifted.
  const drag = async (name: string, steps: readonly (readonly [string, number, number?])[], until?: () => boolean) => {
    send('pointerdown', row(name), point(name))
    for (const step of steps) send('pointermove', window, point(...step))
    if (until) await expect.poll(until).toBe(true)
  }
  await drag('1', [['Gb', 0.5]])
  send('pointerup', window, point('Gb'))
  await expect.poll(outline).toBe(text`
    Page
      Ga
        2
      Gb
        1
        3
      Gc
        4`)
  expect(selected()).toEqual(['1'])

  // 4 gets a row once Gc has opened under the resting pointer; before that, point('4') would have
  // nothing to measure.
  await drag('2', [['Gc', 0.5]], () => names().includes('4'))
  send('pointermove', window, point('4', 0.9, 50))
  send('pointerup', window, point('4'))
  await expect.poll(outline).toBe(text`
    Page
      Ga
      Gb
        1
        3
      Gc
        4
        2`)
  expect(names()).toContain('4')

  const before = outline()
  await drag('1', [['Ga', 0.1]])
  // The pointerup after this must find no drag to finish: 1 stays in Gb, and 2 is still selected
  // from the drag before.
  send('pointercancel', document.body, {})
  send('pointerup', window, point('Ga'))
  expect([outline(), selected()]).toEqual([before, ['2']])
})

test('layers are sorted, opened, selected and renamed by keys alone', async () => {
  const { outline, focused, selected, names } = await showLayers(three)
  await userEvent.keyboard('{Tab}{ArrowDown}{ArrowDown}')
  expect(focused()).toBe('1')
  await userEvent.keyboard('{Shift>}{Alt>}{ArrowDown}{/Alt}{/Shift}')
  await userEvent.keyboard('{End}{ArrowRight}')
  expect(names()).toContain('4')
  await userEvent.keyboard('{ArrowRight}{Enter}{End} and more{Enter}')
  expect(focused()).toBe('4 and more')
  // Escape brings back the name from before the typing. ArrowUp leads over Gc to 3, and Shift adds
  // Gb, listed first because it stands higher.
  await userEvent.keyboard('{F2}lost{Escape}{ArrowUp}{ArrowUp}{Shift>}{ArrowUp}{/Shift}')
  expect(selected()).toEqual(['Gb', '3'])
  expect(outline()).toBe(text`
    Page
      Ga
        2
        1
      Gb
        3
      Gc
        4 and more`)
})

test('when rows go, the keys go on from the next one, and at last from the panel around', async () => {
  const { focused, names } = await showLayers(three)
  await userEvent.keyboard('{Tab}{ArrowDown}{ArrowDown}{Delete}')
  expect(focused()).toBe('2')
  await userEvent.keyboard('{ArrowUp}{Delete}')
  expect(focused()).toBe('Gb')
  await userEvent.keyboard('{End} {Delete}')
  expect(focused()).toBe('3')
  await userEvent.keyboard('{Home} {Delete}')
  expect(names()).toEqual([])
  expect(getDeepActiveElement()).toHaveProperty('dataset.shortcutScope', 'around')
})

test('when a layer goes while it is being renamed, the keys go on from the next one', async () => {
  const { names, row, focused } = await showLayers(three)
  await userEvent.keyboard('{Tab}{ArrowDown}{ArrowDown}{F2}new')
  // Sent to a row by hand, since the name input has the focus and keeps its own keydown events
  // from the list. The selected 1 is deleted, not 2.
  row('2').dispatchEvent(new KeyboardEvent('keydown', { key: 'Delete', bubbles: true }))
  await expect.poll(names).not.toContain('1')
  await userEvent.keyboard('{ArrowDown}')
  expect(focused()).toBe('Gb')
})

test('only the rows in sight are in the document, and the keys reach all others', async () => {
  const many = `Page\n${Array.from({ length: 2000 }, (_, index) => ` n${index}`).join('\n')}`
  const onSelectAll = vi.fn()
  const { names, focused } = await showLayers(many, { onSelectAll })
  expect(names().length).toBeLessThan(40)
  await userEvent.keyboard('{Tab}{End}')
  expect(focused()).toBe('n1999')
  await userEvent.keyboard('{ArrowUp}{Home}{Control>}a{/Control}')
  expect(focused()).toBe('Page')
  expect(onSelectAll).toHaveBeenCalledOnce()
})

test('after a jump, rows show other layers, but for those that a hand has touched', async () => {
  const many = `Page\n${Array.from({ length: 900 }, (_, index) => ` n${index}`).join('\n')}`
  const { row, target } = await showLayers(many)
  const jumpTo = async (index: number) => {
    target.querySelector('[role=tree]')!.scrollTop = 32 * index
    await expect.poll(() => row(`n${index}`)).not.toBeNull()
    return row(`n${index}`)
  }
  const touched = await jumpTo(400)
  const other = row('n401')
  touched.click()
  await jumpTo(800)
  // Elements are compared here, not names: the one that showed n401 stays in the document for
  // another layer, while the clicked one is bound to n400 and goes.
  expect([touched.isConnected, other.isConnected]).toEqual([false, true])
})

test('a layer that is sent far away is followed there', async () => {
  const many = `Page\n${Array.from({ length: 60 }, (_, index) => ` n${index}`).join('\n')}`
  const { row, target } = await showLayers(many, { revealId: 2 })
  await userEvent.click(row('n0'))
  // A doubled bracket types a single one, which sends the layer to the back: from place 1 to 60
  // among its siblings.
  await userEvent.keyboard('[[')
  await expect.poll(() => row('n0').ariaPosInSet).toBe('60')
  // Rows that leave the sight end theirs early.
  await Promise.allSettled(target.getAnimations({ subtree: true }).map(({ finished }) => finished))
  // Measured once the animations are over, as a row in motion would be caught on its way. One
  // pixel is left for rounding.
  const [list, sent] = [target.querySelector('[role=tree]')!, row('n0')].map((each) => each.getBoundingClientRect())
  expect(sent!.bottom).toBeLessThanOrEqual(list!.bottom + 1)
})
