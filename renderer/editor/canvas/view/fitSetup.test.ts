/*
 * Checks the right padding that fitSetup hands to zoomToBlock, using a stub engine.
 */
import { expect, test, vi } from 'vitest'
import { horizontalStack } from '../../setups/horizontalStack'
import { fitSetup } from './fitSetup'

test('the place for one more page is as wide as pages are beside an open panel', async () => {
  const zoomToBlock = vi.fn()
  const engine = {
    element: { clientWidth: 1000 },
    block: { findByType: () => [1], isValid: () => true, getFrameWidth: () => 100, getFrameHeight: () => 100 },
    editor: { getSafeAreaInsets: () => ({ left: 300, right: 0 }) },
    scene: { getPages: () => [2], zoomToBlock },
  }
  // The panel's 300 pixels leave 700 of 1000, and the padding expected is half of that. The last
  // zoom is the one that counts.
  await fitSetup(engine as never, horizontalStack, 2, false, () => true)
  expect(zoomToBlock.mock.lastCall).toMatchObject([1, { padding: { right: 350 } }])
})
