/*
 * Mounts the style panel alone in a browser, with a recorded bridge in the host's place, and works
 * it by mouse, keyboard and drop. Most tests look at two things: what the person sees, and which
 * edits reach the host in which order. Several hold back or refuse the host's answers on purpose,
 * to test what happens to edits and loads in between.
 */
import type { StyleDocument, StyleSummary } from 'renderer/bridge'
import { recordBridge, show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { StylePanel } from './StylePanel'
import { sampleStyle } from './testing/sampleStyle'

/**
 * Drawing it again with another time of update stands for a style that has changed at the host,
 * and makes the panel load it anew. The fixed size gives the canvas something to scroll in.
 */
const panel = (updatedAt = 1, onError = vi.fn()) => (
  <div style={{ width: 1200, height: 800 }}>
    <StylePanel
      summary={{ id: 'style', name: 'Sample', snapshot: '1', updatedAt } as StyleSummary}
      progress={{}}
      usage={null}
      onError={onError}
      onDeleted={() => {}}
    />
  </div>
)
const button = (name: string) => page.getByRole('button', { name, exact: true })
const loaded = (canvas: StyleDocument = sampleStyle) => ({ canvas, systemFonts: [] })
/**
 * Every swatch gets the name, so whichever one is opened tells which answer the panel holds.
 */
const withFirstColor = (name: string) =>
  loaded({ ...sampleStyle, swatches: sampleStyle.swatches.map((swatch) => ({ ...swatch, name })) })

test('by keyboard one comes from the sheet into the inspector, and back to where it or a card was opened', async () => {
  const colorUse = { light: [{ ...sampleStyle.colorUse.light![0]!, colors: ['tide.700', 'gone', 'tide.200'] }] }
  recordBridge({ brandOpen: () => loaded({ ...sampleStyle, colorUse }) })
  show(panel())
  const heading = button('Edit Heading 2×')
  await expect.element(heading).toBeVisible()
  // Focus is set without a press, so that the whole way in and out is by keyboard.
  heading.element().focus()
  await userEvent.keyboard('{Enter}')
  await expect.element(button('Close')).toHaveFocus()
  await userEvent.keyboard('{Escape}')
  await expect.element(heading).toHaveFocus()

  button('Colors').element().focus()
  await userEvent.keyboard('{Enter}')
  // The family also names a shade that is gone.
  await userEvent.click(button('Shades of tide colours'))
  await expect.element(button('tide 700 #17616B')).toHaveFocus()
  // One press for each of the three names in the family, the missing one included. Wherever that
  // leads, Escape must return to the button that opened the shades.
  await userEvent.keyboard('{ArrowRight}{ArrowRight}{ArrowRight}{Escape}')
  await expect.element(button('Shades of tide colours')).toHaveFocus()
  // The shades were opened from within the card, so closing the card is a second step back, to the
  // button that opened the card.
  button('Close').element().focus()
  await userEvent.keyboard('{Enter}')
  await expect.element(button('Colors')).toHaveFocus()
})

/** Once the window has told everybody what is in sight. */
const looked = () =>
  new Promise((resolve) => {
    // A new observer reports once soon after it starts, even if nothing moves. The two frames
    // after that leave time for whatever the report set off to be drawn.
    new IntersectionObserver(() => requestAnimationFrame(() => requestAnimationFrame(resolve))).observe(document.body)
  })
const scroller = () => document.querySelector('.style-canvas-scroll')!

test('what is chosen in a card comes into sight, and its inspector stays', async () => {
  recordBridge({ brandOpen: () => loaded() })
  show(panel())
  await userEvent.click(button('Typography'))
  // Starts from the far end of the canvas, so that it has to move for the chosen text to come into
  // sight.
  scroller().scrollTop = scroller().scrollHeight
  await userEvent.click(button('Edit Display'))
  await looked()
  // The scrolling that brings the text into sight must not itself close the inspector, which is
  // why this is checked after the wait.
  await expect.element(page.getByRole('region', { name: /^Text style: Display/ })).toBeVisible()
  expect(scroller().scrollTop).toBeLessThan(document.querySelector<HTMLElement>('#text-display')!.offsetTop + 400)
})

test('the style’s highlight can be edited from any text that shows it', async () => {
  recordBridge({ brandOpen: () => loaded() })
  show(panel())
  await expect.element(button('Edit Body 1×')).toBeVisible()
  const word = document.querySelector<HTMLElement>('#text-body .sc-emph')!
  // Puts the word 60 pixels below the upper edge of the scroller. With the word at 500 and the
  // scroller at 100 it scrolls by 340, which leaves the word at 160.
  scroller().scrollTop += word.getBoundingClientRect().top - scroller().getBoundingClientRect().top - 60
  // A direct click, which doesn't scroll the canvas first as a simulated press might.
  word.click()
  await looked()
  await expect.element(page.getByRole('region', { name: 'Highlight: Highlight' })).toBeVisible()
})

test('what is being typed in a card is stored when a press beside it closes it', async () => {
  const requests = recordBridge({ brandOpen: () => loaded() })
  show(panel())
  await userEvent.click(button('Logo'))
  await userEvent.fill(page.getByRole('textbox', { name: 'Use for' }).first(), 'Doors')
  // A press on the bare canvas at its left edge. Nothing has confirmed the text before, so closing
  // the card is what has to store it.
  await userEvent.click(page.getByRole('region', { name: /^Style canvas/ }), { position: { x: 4, y: 300 } })
  await expect.element(page.getByRole('region', { name: 'Logo', exact: true })).not.toBeInTheDocument()
  const edit = { op: 'logoEntry', file: 'logos/main.svg', usage: 'Doors' }
  expect(requests).toContainEqual(['brandEdit', { id: 'style', edit }])
})

test('a description ends in sight where the host would refuse it', async () => {
  const requests = recordBridge({ brandOpen: () => loaded() })
  show(panel())
  await userEvent.click(button('Imagery'))
  await userEvent.fill(page.getByRole('textbox', { name: 'Description' }), 'Warm light. '.repeat(400))
  await userEvent.tab()
  // The text is 12 × 400 = 4800 characters long and is cut to 4000. That is 333 whole repeats, or
  // 3996 characters, and then "Warm", so there is no space at the end to trim.
  const edit = { op: 'imagery', description: 'Warm light. '.repeat(400).slice(0, 4000).trim() }
  await expect.poll(() => requests).toContainEqual(['brandEdit', { id: 'style', edit }])
})

test('each card opens at its beginning, however far the one before was scrolled', async () => {
  recordBridge({ brandOpen: () => loaded() })
  show(panel())
  await userEvent.click(button('Typography'))
  const body = () => document.querySelector('.style-card [data-ik-scroll]')!
  body().scrollTop = 200
  // Makes sure that the card can really be scrolled; otherwise the zero at the end would prove
  // nothing.
  expect(body().scrollTop).toBe(200)
  await userEvent.click(button('Logo'))
  await expect.element(page.getByRole('region', { name: 'Logo', exact: true })).toBeVisible()
  expect(body().scrollTop).toBe(0)
})

test('notes that were begun wait until they are saved or cancelled', async () => {
  const requests = recordBridge({ brandOpen: () => loaded() })
  show(panel())
  const notes = page.getByRole('textbox', { name: 'More notes' })
  // Leaves by pressing the canvas beside the card, without saving or cancelling.
  const leave = () =>
    userEvent.click(page.getByRole('region', { name: /^Style canvas/ }), { position: { x: 4, y: 300 } })
  await userEvent.click(button('More'))
  await userEvent.click(button('Add More notes'))
  await userEvent.fill(notes, 'Never shout')
  await leave()
  // The field is gone, yet its text has to be kept somewhere that outlives it, since it is
  // expected back below.
  await expect.element(notes).not.toBeInTheDocument()
  await userEvent.click(button('More'))
  await expect.element(notes).toHaveValue('Never shout')
  await userEvent.click(button('Save'))
  const edit = { op: 'notes', section: 'more', text: 'Never shout' }
  await expect.poll(() => requests).toContainEqual(['brandEdit', { id: 'style', edit }])
  // After saving, the draft must be gone as well: the card opens without the field, where an
  // unsaved draft would have opened it again.
  await leave()
  await userEvent.click(button('More'))
  await expect.element(notes).not.toBeInTheDocument()
})

test('notes that can’t be stored stay in their field, which says so', async () => {
  // The fake host refuses edits for as long as this is true.
  let isAway = true
  recordBridge({
    brandOpen: () => loaded(),
    brandEdit: () => {
      if (isAway) throw new Error('Brisel is not running.')
    },
  })
  show(panel())
  const notes = page.getByRole('textbox', { name: 'More notes' })
  await userEvent.click(button('More'))
  await userEvent.click(button('Add More notes'))
  await userEvent.fill(notes, 'Never on a photo')
  await userEvent.click(button('Save'))
  await expect.element(page.getByText('These notes aren’t stored yet.')).toBeVisible()
  await expect.element(notes).toHaveValue('Never on a photo')
  // The second press on Save sends the same text without it being typed again, and only then may
  // the field close.
  isAway = false
  await userEvent.click(button('Save'))
  await expect.element(notes).not.toBeInTheDocument()
})

test('what still waits as the panel is closed shows in the next one, and is stored before what is done there', async () => {
  const stored: string[] = []
  // Replaced with each edit by the function that completes it, so that the test decides when the
  // host is done.
  let answer = () => {}
  recordBridge({
    brandOpen: () => loaded(),
    brandEdit: ({ edit }: { readonly edit: { readonly usage: string } }) => {
      stored.push(edit.usage)
      return new Promise<void>((resolve) => (answer = resolve))
    },
  })
  const usage = page.getByRole('textbox', { name: 'Use for' }).first()
  const draw = show(panel())
  await userEvent.click(button('Logo'))
  // The second text replaces the first in the same field, and "Doors" is expected in neither list
  // below: only the latest text is stored.
  for (const text of ['Doors', 'Walls']) await userEvent.fill(usage, text)
  draw(null)
  draw(panel())
  await userEvent.click(button('Logo'))
  // The host still returns the untouched sample, so this value can only come from the edit that
  // waits, laid over what was loaded.
  await expect.element(usage).toHaveValue('Walls')
  await userEvent.fill(usage, 'Floors')
  draw(null)
  // Completes what is under way and compares the whole list each time. "Floors" was typed in the
  // second panel and has to come after "Walls", or the older text would win at the host.
  for (const texts of [['Walls'], ['Walls', 'Floors']]) {
    answer()
    await expect.poll(() => stored).toEqual(texts)
  }
  // Completes the last edit too, so that none is left open when the test ends.
  answer()
})

test('pictures that are dropped together are added one after the other', async () => {
  const steps: string[] = []
  recordBridge({
    brandOpen: () => loaded(),
    brandAddAsset: async ({ path }: { readonly path: string }) => {
      steps.push(`takes ${path}`)
      // The first picture takes longer than the other, so if both were taken at once the quick one
      // would overtake it and the order of the steps would show it.
      await new Promise((resolve) => setTimeout(resolve, path === 'slow.png' ? 50 : 0))
      return path
    },
    brandEdit: ({ edit }: { readonly edit: { readonly file: string } }) => void steps.push(`adds ${edit.file}`),
  })
  show(panel())
  await userEvent.click(button('Imagery'))
  const files = new DataTransfer()
  // The PDF between the pictures appears in none of the expected steps: it is passed over without
  // stopping those after it.
  for (const name of ['slow.png', 'notes.pdf', 'quick.jpg']) files.items.add(new File(['x'], name))
  const card = document.querySelector('.style-imagery-card')!
  // The event has to bubble to reach a handler further up, and to be cancelable so that the
  // browser's own handling of the drop can be prevented.
  card.dispatchEvent(new DragEvent('drop', { dataTransfer: files, bubbles: true, cancelable: true }))
  await vi.waitFor(() =>
    expect(steps).toEqual(['takes slow.png', 'adds slow.png', 'takes quick.jpg', 'adds quick.jpg']),
  )
  // The panel must also come to rest after the last picture, and not stay marked as busy.
  await vi.waitFor(() => expect(document.querySelector('.style-panel')!.ariaBusy).toBe('false'))
})

test('a picture that is dropped as the host goes away is added once it is back', async () => {
  const brandEdit = vi.fn()
  const brandAddAsset = vi
    .fn(async ({ path }: { readonly path: string }) => path)
    .mockImplementationOnce(async () => {
      // The host's return is announced before the failure is known. A retry that only began to
      // listen after the failure would miss this event and wait for another.
      window.dispatchEvent(new Event('online'))
      throw new Error('Brisel is not running.')
    })
  recordBridge({ brandOpen: () => loaded(), brandAddAsset, brandEdit })
  show(panel())
  await userEvent.click(button('Imagery'))
  const dataTransfer = new DataTransfer()
  dataTransfer.items.add(new File(['x'], 'sea.png'))
  const card = document.querySelector('.style-imagery-card')!
  card.dispatchEvent(new DragEvent('drop', { dataTransfer, bubbles: true, cancelable: true }))
  // The file name comes from the second call, which falls through to the plain implementation; the
  // first one never returned any.
  await vi.waitFor(() =>
    expect(brandEdit).toHaveBeenCalledWith({ id: 'style', edit: { op: 'imageryImageAdd', file: 'sea.png' } }),
  )
})

test('the latest state shows, whatever comes late or only when the host is back', async () => {
  // Holds the answer function of each load, in the order of the requests, so that they can be
  // answered out of order.
  const answers: ((answer: unknown) => void)[] = []
  recordBridge({ brandOpen: () => new Promise((resolve) => answers.push(resolve)) })
  const onError = vi.fn()
  const draw = show(panel(1, onError))
  // Asks for a newer state while the first request is still open.
  draw(panel(2, onError))
  await vi.waitFor(() => expect(answers).toHaveLength(2))
  answers[1]!(withFirstColor('New'))
  await userEvent.click(page.getByRole('button', { name: /^Edit tide colours/ }))
  await expect.element(page.getByRole('heading', { name: 'New' })).toBeVisible()
  // The older request is answered last. Its colour name must not replace the one from the newer
  // request.
  answers[0]!(withFirstColor('Old'))

  draw(panel(3, onError))
  await vi.waitFor(() => expect(answers).toHaveLength(3))
  // Resolving with a rejected promise makes the request itself fail.
  answers[2]!(Promise.reject(new Error('Brisel is not running.')))
  await vi.waitFor(() => expect(onError).toHaveBeenCalledWith('Brisel is not running.'))
  // A failed load is reported but leaves the last good state in place, with the inspector still
  // open.
  await expect.element(page.getByRole('heading', { name: 'New' })).toBeVisible()
  // No new time of update is given here: the event alone has to cause the fourth request.
  window.dispatchEvent(new Event('online'))
  await vi.waitFor(() => expect(answers).toHaveLength(4))
  answers[3]!(withFirstColor('Newest'))
  await expect.element(page.getByRole('heading', { name: 'Newest' })).toBeVisible()
})

test('what was wrong with a change is told until the next one is made', async () => {
  const refusal = 'This change can’t be made to a style.'
  const onError = vi.fn()
  recordBridge({
    brandOpen: () => loaded(),
    brandEdit: ({ edit }: { readonly edit: { readonly op: string } }) => {
      // Refuses changes of a colour's value whatever the value is, and lets every other kind of
      // edit through.
      if (edit.op === 'colour') throw new Error(refusal)
    },
  })
  show(panel(1, onError))
  await userEvent.click(button('Colors'))
  await userEvent.click(page.getByRole('button', { name: /^tide/i }).last())
  await userEvent.fill(page.getByRole('textbox', { name: 'Value' }), '#12345')
  await userEvent.keyboard('{Enter}')
  await vi.waitFor(() => expect(onError).toHaveBeenLastCalledWith(refusal))
  await userEvent.fill(page.getByRole('textbox', { name: 'Name' }), 'Harbour')
  await userEvent.keyboard('{Enter}')
  // An empty message is how the panel takes back what it reported before.
  await vi.waitFor(() => expect(onError).toHaveBeenLastCalledWith(''))
})
