/*
 * Runs the scroll keeper in a real browser, by keyboard alone: a card inside a scroller opens a
 * detail and closes it again.
 */
import { show } from 'renderer/interface/testing'
import { expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { IkMenuButton, IkSubpanel, useIkScrollKeeper } from './index'

function Card() {
  const { root, view, open, close } = useIkScrollKeeper<string>()
  return (
    <div ref={root}>
      {view ? (
        <IkSubpanel title={view} onClose={close}>
          <div style={{ height: 900 }} />
        </IkSubpanel>
      ) : (
        <div style={{ paddingTop: 600, height: 2000 }}>
          <IkMenuButton label="Typeface for body" onClick={() => open('Fonts')}>
            Inter
          </IkMenuButton>
        </div>
      )}
    </div>
  )
}

test('who comes back from a detail is where they were', async () => {
  show(
    <div data-ik-scroll="" style={{ height: 300, overflow: 'auto' }}>
      <Card />
    </div>,
  )
  // The marked element is what the hook finds as the closest ancestor of `root`.
  const scroller = document.querySelector('[data-ik-scroll]')!
  const focused = () => document.activeElement?.getAttribute('aria-label')
  await userEvent.tab()
  expect(focused()).toBe('Typeface for body')
  scroller.scrollTop = 420
  await userEvent.keyboard('{Enter}')
  // The detail is 900 high in a scroller of 300, so 420 would still be possible: the 0 is the
  // hook's doing. The focus on "Close" lets the next Enter leave.
  expect([scroller.scrollTop, focused()]).toEqual([0, 'Close'])
  await userEvent.keyboard('{Enter}')
  expect([scroller.scrollTop, focused()]).toEqual([420, 'Typeface for body'])
})
