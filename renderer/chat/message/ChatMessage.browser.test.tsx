/*
 * Tests chat messages in a real browser, since they depend on layout, focus, keys and actual DOM
 * changes. The draw helper builds a message with harmless defaults, show puts it on the page, and
 * the function show returns draws again in the same place, as a later push would. The tests cover
 * inert agent text, very long words, stable rows and the answering of a style card.
 */
import type { Message, TimelineItem } from 'renderer/bridge'
import { recordBridge, show } from 'renderer/interface/testing'
import { expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ChatMessage, type ChatMessageProps } from './ChatMessage'

/**
 * The properties in more are spread last and replace whole defaults: passing tabs drops the
 * default set of known tabs too. The message argument is merged field by field.
 */
const draw = (timeline: readonly TimelineItem[], more: Partial<ChatMessageProps> = {}, message?: Partial<Message>) => (
  <ChatMessage
    message={{ role: 'assistant', content: '', timeline, ...message }}
    turn={{}}
    tabs={{ known: new Set(['story']), onShow: () => {} }}
    nextSteps={{ latest: true, disabled: false, onPick: () => {} }}
    {...more}
  />
)

test('an agent’s text shows no markup, loads nothing and leads nowhere', async () => {
  const requests = recordBridge({ copyText: () => undefined })
  // Catches an image that is given an address without being put on the page, which the query on
  // the prose below would miss.
  const loads = vi.spyOn(HTMLImageElement.prototype, 'src', 'set')
  const text = [
    'See [the guide](https://example.com) <img src="https://example.com/a.png" onerror="alert(1)"> https://example.com',
    '<script>alert(1)</script>',
    '![A cup](https://example.com/cup.png) and ![](x.png)',
    '```js\nconst a = 1\n\n```',
  ].join('\n\n')
  show(draw([{ type: 'text', text }]))

  const prose = document.querySelector('.chat-prose')!
  expect(prose.textContent).toMatch(/^See the guide {2}https:\/\/example\.com\s*A cup and Image/)
  expect(prose.querySelectorAll('a, img, script, [href], [src]')).toHaveLength(0)
  expect(loads).not.toHaveBeenCalled()

  // A slow page would look only after the note has gone.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  await page.getByRole('button', { name: 'Copy code' }).click()
  await expect.element(page.getByRole('button', { name: 'Copied' })).toBeVisible()
  // The fence lines are not copied, and of the two line breaks after the code one remains.
  expect(requests).toEqual([['copyText', { text: 'const a = 1\n' }]])
  vi.advanceTimersByTime(1500)
  await expect.element(page.getByRole('button', { name: 'Copy code' })).toBeInTheDocument()
})

test('a picture that was pasted in letters holds nothing up, neither in its field nor in the message', () => {
  // One word of 100,000 letters offers no ordinary place to break. A height above 1000 pixels
  // shows that it wraps in both places and does not run on in a single line.
  const text = 'A'.repeat(100_000)
  show(
    <>
      <textarea style={{ font: '14px Inter' }} defaultValue={text} />
      {draw([], {}, { role: 'user', content: text })}
    </>,
  )
  for (const place of ['textarea', '.message-bubble'])
    expect(document.querySelector(place)!.scrollHeight).toBeGreaterThan(1000)
})

test('a push that adds an item leaves the others as they are, and a press does what the latest push says', async () => {
  const opened: TimelineItem = { type: 'tab', tabId: 'story', name: 'Story' }
  const gone: TimelineItem = { type: 'tab', tabId: 'gone', name: 'Draft' }
  const early = vi.fn()
  const late = vi.fn()
  const tabs = (onShow: (id: string) => void) => ({ tabs: { known: new Set(['story']), onShow } })
  const drawAgain = show(draw([opened, gone], tabs(early)))
  const rows = [...document.querySelectorAll('.chat-timeline > *')]
  // The callback does nothing because the records are fetched by hand with takeRecords.
  const changes = new MutationObserver(() => {})
  for (const row of rows)
    changes.observe(row, { attributes: true, characterData: true, childList: true, subtree: true })

  drawAgain(draw([opened, gone, { type: 'text', text: 'Done.' }], tabs(late)))
  expect([...document.querySelectorAll('.chat-timeline > *')].slice(0, 2)).toEqual(rows)
  // Has to follow the redraw without an await in between. Otherwise the records would go to the
  // empty callback, and this check would pass whatever had changed.
  expect(changes.takeRecords()).toEqual([])
  await page.getByRole('button', { name: 'Story' }).click()
  expect(early).not.toHaveBeenCalled()
  // The first row was left untouched in the DOM, yet its press reaches the newer callback.
  expect(late).toHaveBeenCalledExactlyOnceWith('story')
  // The tab 'gone' is not among the known ones, so its row offers no button.
  expect(page.getByRole('button').all()).toHaveLength(1)
})

test('a refused answer to a suggestion says why and keeps the pick; the arrow keys don’t answer', async () => {
  // The first answer is refused, and each later one is accepted.
  const onAnswer = vi.fn().mockRejectedValueOnce(new Error('The agent has moved on.')).mockResolvedValue(undefined)
  const question = { id: 'serif', title: 'Is this your headline face?', yes: 'Yes, always', no: 'No' }
  const card: TimelineItem = { type: 'styleQuestions', id: 'card', questions: [question] }
  const drawAgain = show(draw([card], { styleCard: { disabled: false, onAnswer } }))

  await userEvent.tab()
  // The arrow moves on to the second choice without sending it; the space bar then answers 'no'.
  await userEvent.keyboard('{ArrowRight}')
  expect(onAnswer).not.toHaveBeenCalled()
  await userEvent.keyboard(' ')
  expect(onAnswer).toHaveBeenLastCalledWith('card', { serif: 'no' })
  await expect.element(page.getByRole('alert')).toHaveTextContent('The agent has moved on.')
  await expect.element(page.getByRole('radio', { name: 'No' })).toBeChecked()

  await page.getByRole('radio', { name: 'Yes, always' }).click()
  expect(onAnswer).toHaveBeenLastCalledWith('card', { serif: 'yes' })
  // The given answer comes back as part of the card. From then on the card shows it as settled and
  // has no radio buttons left.
  drawAgain(draw([{ ...card, answers: { serif: 'yes' } }]))
  await expect.element(page.getByText('Answered')).toBeVisible()
  expect(page.getByRole('radio').all()).toHaveLength(0)
})
