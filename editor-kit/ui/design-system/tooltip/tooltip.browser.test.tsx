/*
 * Checks in a real browser when tooltips come and go, and who gets the Escape key. Pointer events
 * are mostly dispatched by hand, while keys and one click go through the browser's own input.
 * Since showing waits for a timer and hiding for a fade, the tests poll the labels that are on the
 * page.
 */
import { showPart } from 'editor-kit/ui/testing'
import { useRef } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { Tooltip } from '.'

const labels = () =>
  page
    .getByRole('tooltip')
    .elements()
    .map((element) => element.textContent)

test('it shows for a resting pointer, at once while one reads on, and for the keyboard alone', async () => {
  // Hears the keys that bubble up from the buttons, to tell whether Escape got past the tooltip.
  const onKey = vi.fn()
  // Undo's label differs from its accessible name and Redo's does not, which decides about
  // `aria-describedby` below. Redo's delay of a minute outlasts the test, so it can show only if
  // the delay is skipped.
  const { target } = await showPart(
    // biome-ignore lint/a11y/noStaticElementInteractions: only listens.
    <div onKeyDown={onKey} style={{ display: 'flex', gap: 40, padding: 60 }}>
      {['Undo', 'Redo'].map((name) => (
        <Tooltip key={name} label={name === 'Undo' ? 'Take back' : 'Redo'} delay={name === 'Undo' ? 150 : 60_000}>
          <button type="button" aria-label={name} />
        </Tooltip>
      ))}
    </div>,
  )
  const [undo, redo] = [...target.querySelectorAll('button')] as [HTMLButtonElement, HTMLButtonElement]
  const point = (type: string, at: Element) => at.dispatchEvent(new PointerEvent(type))

  point('pointerenter', undo)
  expect(labels()).toEqual([])
  await expect.poll(labels).toEqual(['Take back'])
  expect(undo.getAttribute('aria-describedby')).toBe(undo.dataset.tooltipOpen)
  expect(redo.hasAttribute('aria-describedby')).toBe(false)
  point('pointerleave', undo)
  point('pointerenter', redo)
  // Undo's tooltip went less than 200 milliseconds ago, so Redo's timer runs with 0. The first may
  // still be fading out, hence `toContain` and not an exact list.
  await expect.poll(labels).toContain('Redo')

  await userEvent.keyboard('{Escape}')
  await expect.poll(labels).toEqual([])
  expect(onKey).not.toHaveBeenCalled()
  // A press gives focus without `:focus-visible`, so Redo must stay without a tooltip. Going back
  // with the Tab key does count as the keyboard's focus, and Undo shows.
  await page.getByRole('button', { name: 'Redo' }).click()
  point('pointerleave', redo)
  await userEvent.keyboard('{Shift>}{Tab}{/Shift}')
  await expect.poll(labels).toEqual(['Take back'])
})

test('under a resting pointer it goes with Escape, and whatever has the focus gets the key', async () => {
  const keys: string[] = []
  const { target } = await showPart(
    <>
      <Tooltip label="Bold" delay={0}>
        <button type="button" aria-label="Bold" />
      </Tooltip>
      <input onKeyDown={({ key }) => keys.push(key)} />
    </>,
  )
  const [button, field] = [target.querySelector('button')!, target.querySelector('input')!]
  button.dispatchEvent(new PointerEvent('pointerenter'))
  // With the focus outside the button, the tooltip doesn't claim Escape as a shortcut. Its
  // listener on the document hides it and lets the event travel on to the field.
  field.focus()
  await expect.poll(labels).toEqual(['Bold'])
  await userEvent.keyboard('{Escape}')
  await expect.poll(labels).toEqual([])
  expect(keys).toEqual(['Escape'])

  button.dispatchEvent(new PointerEvent('pointerleave'))
  button.dispatchEvent(new PointerEvent('pointerenter'))
  await expect.poll(labels).toEqual(['Bold'])
  // What the press opens may lie where the tooltip was.
  button.click()
  // `click()` sends no `pointerdown`, so the tooltip has to end on the click itself.
  await expect.poll(labels).toEqual([])
})

/**
 * The span is both the tooltip's child and the text it measures, so its own reference has to
 * survive the one that the tooltip adds. `nowrap` keeps the text on one line, which makes it wider
 * than a narrow span.
 */
function Name({ text, width }: { readonly text: string; readonly width: number }) {
  const name = useRef<HTMLSpanElement>(null)
  return (
    <Tooltip label={text} delay={0} cutText={name}>
      <span ref={name} style={{ display: 'block', overflow: 'hidden', whiteSpace: 'nowrap', width }}>
        {text}
      </span>
    </Tooltip>
  )
}

test('a name shows in full only where there is no room for it', async () => {
  const { target } = await showPart(
    ['It fits', 'It has no room'].map((text, i) => <Name key={text} text={text} width={i ? 20 : 200} />),
  )
  // Both get the event, but the span of 200 pixels holds its text and is turned down before a
  // timer starts.
  for (const name of target.querySelectorAll('span')) {
    name.dispatchEvent(new PointerEvent('pointerenter'))
  }
  await expect.poll(labels).toEqual(['It has no room'])
})
