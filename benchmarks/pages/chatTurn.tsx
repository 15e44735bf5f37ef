/*
 * Measures how long a chat message needs to show one more timeline item, once with 52 items and
 * once with 500. Both chats stay mounted together. Every round first puts a chat back to its base
 * length untimed, then times the longer push and keeps the least time.
 */
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { keepUnchanged, type Message, type TimelineItem } from 'renderer/bridge'
import { ChatMessage } from 'renderer/chat'

const rounds = 60
/** Both leave the same remainder, so that the added item is of the same kind. */
const counts = [52, 500]

const item = (index: number): TimelineItem =>
  index % 4 === 0
    ? { type: 'text', text: `Card ${index} now has its **own photo**, and the headline keeps to two lines.` }
    : { type: 'activity', label: 'Previewing your design', at: index * 1000 }

const turnOf = (count: number): Message => ({
  role: 'assistant',
  content: '',
  progress: { label: 'Previewing your design', startedAt: 0 },
  timeline: Array.from({ length: count }, (_, index) => item(index)),
})

/** Milliseconds that a push which adds one item takes, until it is laid out, for a short and a long turn. */
export function timePushes(): [short: number, long: number] {
  const chats = counts.map((count) => {
    const box = document.body.appendChild(document.createElement('div'))
    box.style.cssText = 'width: 350px; height: 400px; overflow: auto; contain: strict'
    const root = createRoot(box.appendChild(document.createElement('div')))
    let shown: Message | undefined
    const push = (message: Message) => {
      shown = keepUnchanged(shown, message)
      // With `flushSync` React commits before `push` returns, so the clock read right after it
      // covers the render.
      flushSync(() =>
        root.render(
          <ChatMessage
            message={shown!}
            turn={{}}
            tabs={{ known: new Set(), onShow: () => {} }}
            nextSteps={{ latest: true, disabled: false, onPick: () => {} }}
          />,
        ),
      )
      // Reading `scrollHeight` forces the layout, which brings it into the measured time.
      box.scrollTop = box.scrollHeight
    }
    return { count, push, best: Number.POSITIVE_INFINITY }
  })
  for (let round = 0; round < rounds; round++)
    for (const chat of chats) {
      chat.push(turnOf(chat.count))
      // Built before the clock starts, so that making the items is not counted. The added item has
      // index 52 or 500, both divisible by 4, hence it is a text.
      const more = turnOf(chat.count + 1)
      const start = performance.now()
      chat.push(more)
      chat.best = Math.min(chat.best, performance.now() - start)
    }
  return chats.map(({ best }) => best) as [number, number]
}
