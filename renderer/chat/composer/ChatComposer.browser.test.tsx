/*
 * Drives the composer in a browser, with the bridge answered by a handler that each test hands to
 * recordBridge. A stateful wrapper plays the parent: it holds the prompt, and a test overrides
 * other properties through it. The handlers read variables of their test, so changing such a
 * variable between steps changes what the host answers next. Rows arrive asynchronously, which is
 * why most reads of the chips wait first.
 */
import { type ComponentProps, useRef, useState } from 'react'
import { type AttachmentRow, hostMissingMessage } from 'renderer/bridge'
import { recordBridge, show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ChatComposer } from './ChatComposer'

/**
 * The id equals the name, so a handler can find a row by the name on its chip. The name needs a
 * dot: 'a.png' gives the extension 'png'.
 */
const row = (name: string): AttachmentRow => ({
  id: name,
  name,
  ext: name.split('.')[1]!,
  kind: 'file',
  readable: true,
})

/**
 * The overrides are spread last and so win over the defaults. The prompt starts filled, which
 * leaves sending enabled unless a test says otherwise.
 */
function Composer(more: Partial<ComponentProps<typeof ChatComposer>>) {
  const input = useRef<HTMLTextAreaElement>(null)
  const [prompt, setPrompt] = useState('Darker, please')
  return (
    <ChatComposer
      id="design"
      input={input}
      prompt={prompt}
      onChange={setPrompt}
      placeholder=""
      disabled={!prompt.trim()}
      busy={false}
      questions={false}
      onSend={async () => {}}
      onStop={() => {}}
      onStopQuestions={() => {}}
      {...more}
    />
  )
}

/**
 * Reads the page at once without retrying, so callers wrap it in vi.waitFor while an answer may
 * still be under way.
 */
const chips = () => [...document.querySelectorAll('.chat-attachment-name')].map((name) => name.textContent)

test('a file that can’t be attached is named with its reason, and the others are there', async () => {
  let rows: AttachmentRow[] = []
  recordBridge({
    // A plain load carries neither operation nor paths, so it falls through to the last line and
    // gets the rows held so far.
    attachments: ({ operation, paths = [] }: { operation?: string; paths?: string[] }) => {
      // Classifying accepts huge.mov like the others, so its refusal comes at the later step,
      // while a.png and b.pdf go through.
      if (operation === 'classify') return paths.map((path) => ({ kind: 'file', path }))
      if (paths[0]?.endsWith('huge.mov')) throw new Error('It is larger than 500 MB.')
      // Takes the first path alone, so this handler counts on files being added one per request.
      if (operation === 'add') rows = [...rows, row(paths[0]!)]
      return rows
    },
  })
  show(<Composer />)
  const dataTransfer = new DataTransfer()
  for (const name of ['a.png', 'huge.mov', 'b.pdf']) dataTransfer.items.add(new File([], name))
  // The event has to bubble, since React listens at its root and not on the form itself.
  document.querySelector('form')!.dispatchEvent(new DragEvent('drop', { dataTransfer, bubbles: true }))

  await expect
    .element(page.getByRole('alert'))
    .toHaveTextContent('Could not attach huge.mov (It is larger than 500 MB.).')
  expect(chips()).toEqual(['a.png', 'b.pdf'])
  await expect.element(page.getByRole('textbox')).toHaveValue('Darker, please')
})

test('what is being sent leaves at once, and comes back when sending is refused', async () => {
  recordBridge({ attachments: () => [row('a.png')] })
  // Replaced by the promise's own reject once onSend is called, so the test decides when the
  // delivery fails.
  let refuse = (_: Error) => {}
  const onSend = vi.fn(() => new Promise((_, reject) => (refuse = reject)))
  const drawAgain = show(<Composer onSend={onSend} />)
  await vi.waitFor(() => expect(chips()).toEqual(['a.png']))

  await page.getByRole('textbox').click()
  // The second Enter comes before busy is set, while the first send is under way, and must be
  // dropped rather than deliver the message twice.
  await userEvent.keyboard('{Enter}{Enter}')
  expect(onSend).toHaveBeenCalledExactlyOnceWith([row('a.png')])
  // Turning busy loads the rows again, and the host still answers with a.png. The chip must stay
  // away regardless, because rows being sent are filtered out of answers.
  drawAgain(<Composer onSend={onSend} busy />)
  await expect.element(page.getByRole('button', { name: 'Stop agent' })).toBeVisible()
  expect(chips()).toEqual([])

  // The refusal ends the delivery. The rows are then no longer held back, and the load that
  // follows brings a.png into view again.
  refuse(new Error('The agent is not connected.'))
  await expect.element(page.getByRole('alert')).toHaveTextContent('The agent is not connected.')
  await vi.waitFor(() => expect(chips()).toEqual(['a.png']))
})

test('a message that can’t be sent since the host is away keeps its files', async () => {
  let isAway = false
  // Read at each request, so flipping isAway takes the host away or brings it back without drawing
  // anew.
  const answer = () => {
    if (isAway) throw new Error(hostMissingMessage)
    return [row('a.png')]
  }
  recordBridge({ attachments: answer })
  show(<Composer />)
  await vi.waitFor(() => expect(chips()).toEqual(['a.png']))

  isAway = true
  await page.getByRole('button', { name: 'Send message' }).click()
  // The button is disabled while the send and the load after it run, so being enabled again tells
  // that both have ended.
  await expect.element(page.getByRole('button', { name: 'Send message' })).toBeEnabled()
  await vi.waitFor(() => expect(chips()).toEqual(['a.png']))
  // Whoever sends it tells why it didn't go out.
  await expect.element(page.getByRole('alert')).not.toBeInTheDocument()

  // A removal is something the person asked for, so here the missing host is told, unlike after
  // the failed load above.
  await page.getByRole('button', { name: 'Remove a.png' }).click()
  await expect.element(page.getByRole('alert')).toHaveTextContent(hostMissingMessage)
  isAway = false
  // The event clears the message about the missing host and loads the rows again.
  window.dispatchEvent(new Event('online'))
  await expect.element(page.getByRole('alert')).not.toBeInTheDocument()
})

test('Escape stops the agent, but not from within a menu or an opened picture', async () => {
  const onStop = vi.fn()
  // An attachmentView of null leaves the opened file without a picture, which is why the text that
  // it can’t be shown is awaited below.
  recordBridge({ attachments: () => [row('a.png')], attachmentView: () => null })
  const drawAgain = show(<Composer onStop={onStop} />)
  const plus = page.getByRole('button', { name: 'Add files and folders' })
  await plus.click()
  await expect.element(page.getByRole('menuitem', { name: 'Add photos & files' })).toHaveFocus()
  // The composer is not busy yet, so this step is about the focus: closing the menu by key gives
  // it back to the plus button.
  await userEvent.keyboard('{ArrowUp}{Escape}')
  await expect.element(plus).toHaveFocus()

  drawAgain(<Composer onStop={onStop} busy />)
  const opener = page.getByRole('button', { name: 'Open a.png' })
  await opener.click()
  await expect.element(page.getByText('This file can’t be shown.')).toBeVisible()
  // The first Escape belongs to the opened view and closes it. With the focus back on the chip
  // inside the form, the second one reaches onStop.
  await userEvent.keyboard('{Escape}')
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument()
  await expect.element(opener).toHaveFocus()
  expect(onStop).not.toHaveBeenCalled()
  await userEvent.keyboard('{Escape}')
  expect(onStop).toHaveBeenCalledOnce()
})

test('the keyboard has a place after each control that goes or waits', async () => {
  let rows = [row('a.png'), row('b.pdf')]
  recordBridge({
    attachments: async ({ attachmentId }: { attachmentId?: string }) => {
      // Long enough for the browser to take the focus from a disabled button.
      await new Promise((resolve) => setTimeout(resolve, 60))
      // A request without attachmentId matches no row and removes nothing, so the same handler
      // serves loading and removing.
      rows = rows.filter(({ id }) => id !== attachmentId)
      return rows
    },
  })
  const drawAgain = show(<Composer />)
  const remove = (name: string) => page.getByRole('button', { name: `Remove ${name}` })
  const field = page.getByRole('textbox')
  await remove('a.png').click()
  // With a.png gone the focus goes to the next chip's button. After b.pdf no chip is left, and the
  // text field takes it.
  await expect.element(remove('b.pdf')).toHaveFocus()
  await userEvent.keyboard('{Enter}')
  await expect.element(field).toHaveFocus()

  drawAgain(<Composer busy />)
  // Focus is set directly and not by a click, so the stop button goes away with the focus on it
  // and nothing was stopped.
  page.getByRole('button', { name: 'Stop agent' }).element().focus()
  drawAgain(<Composer />)
  await expect.element(field).toHaveFocus()
})
