/*
 * Checks in a real browser that tabbing to a button cut off by its scrolling row brings all of it
 * into sight.
 */
import { showPart } from 'editor-kit/ui/testing'
import { expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { useScrollFadeMarkers } from '.'

/**
 * Three buttons of 100 pixels need 300 in a row of 250, so half of the third lies hidden until the
 * row scrolls.
 */
const Row = () => (
  <div ref={useScrollFadeMarkers('inline')} style={{ display: 'flex', overflow: 'auto', width: 250 }}>
    {['One', 'Two', 'Three'].map((name) => (
      <button key={name} type="button" style={{ flex: 'none', width: 100 }}>
        {name}
      </button>
    ))}
  </div>
)

test('what the keyboard reaches in a row is seen as a whole', async () => {
  const { target } = await showPart(<Row />)
  await userEvent.keyboard('{Tab}{Tab}{Tab}')
  const third = target.querySelector('button:last-child')!
  expect(third.matches(':focus')).toBe(true)
  expect(third.getBoundingClientRect().right).toBeLessThanOrEqual(third.parentElement!.getBoundingClientRect().right)
})
