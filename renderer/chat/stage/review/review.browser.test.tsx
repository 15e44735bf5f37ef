/*
 * Drives the review pictures and the approval bar in a real browser, since focus, inert elements
 * and pointer events are what is at stake. Most tests render a list of items, act as a person
 * would and then hand the same tree new items, which is how new versions arrive while somebody is
 * looking. Results are read from the document: accessible names, the image's address and the
 * transform of the picture.
 */
import type { ReviewItem } from 'renderer/bridge'
import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { AgentStage } from '../AgentStage'
import { DraftingField } from '../drafting/DraftingField'
import { holdFrames, paintedPicture } from '../testing'
import { ApprovalBar } from './ApprovalBar'
import { ReviewStage } from './ReviewStage'
import { reviewGrid } from './reviewItems'

const picture = (uri: string, color: string) => ({ uri, url: paintedPicture(color, 300, 200) })
const [red, green, blue] = [picture('red', 'red'), picture('green', 'green'), picture('blue', 'blue')]
const review = (items: readonly ReviewItem[]) => (
  <div style={{ position: 'relative', width: 800, height: 600 }}>
    <ReviewStage items={items} />
  </div>
)
const shownPicture = () => document.querySelector<HTMLImageElement>('.review-single img')
const transform = () => document.querySelector<HTMLElement>('.review-picture')!.style.transform

// Four are the exception to three columns, and an empty review still gets one cell.
test('pictures stand in rows of three, four of them as a square', () => {
  expect([0, 1, 2, 4, 5, 9].map(reviewGrid).map(({ columns, rows }) => `${columns}×${rows}`)).toEqual([
    '1×1',
    '1×1',
    '2×1',
    '2×2',
    '3×2',
    '3×3',
  ])
})

test('a tile says what became of its picture', () => {
  // The last two have a name but no picture yet, so they can't be buttons. The "!" is hidden from
  // screen readers but still part of textContent.
  show(review([{ ...red, regenerating: true }, { ...green, failed: true }, { uri: 'c' }, { uri: 'd', failed: true }]))
  const tiles = [...document.querySelectorAll('.review-tile')]
  expect(
    tiles.map((tile) => [
      tile.tagName,
      tile.getAttribute('aria-label'),
      tile.querySelector('[role=note]')?.textContent,
    ]),
  ).toEqual([
    ['BUTTON', 'Open image 1 of 4, regenerating', undefined],
    ['BUTTON', 'Open image 2 of 4', "!Couldn't regenerate"],
    ['DIV', 'Image 3 of 4, generating', undefined],
    ['DIV', "Image 4 of 4, couldn't generate", "!Couldn't generate"],
  ])
})

test('the stage beneath the pictures is at rest', async () => {
  const frames = holdFrames()
  const stage = (reviewed: boolean) => (
    <div style={{ position: 'relative', width: 800, height: 600 }}>
      <AgentStage open>
        <DraftingField />
      </AgentStage>
      {reviewed && <ReviewStage items={[red]} />}
    </div>
  )
  const draw = show(stage(false))
  // The drafting field alone keeps one frame requested; with pictures above it the count has to
  // fall to 0, and come back when they leave.
  expect(frames.count()).toBe(1)
  draw(stage(true))
  await expect.poll(frames.count).toBe(0)
  draw(stage(false))
  await expect.poll(frames.count).toBe(1)
})

test('an opened picture stays open through its new versions, and its tile has the focus afterwards', async () => {
  const draw = show(review([red, green]))
  await page.getByRole('button', { name: 'Open image 2 of 2' }).click()
  expect(document.activeElement).toHaveAccessibleName('Back to all images')
  draw(review([red, { ...green, regenerating: true }]))
  const light = document.querySelector('.review-single .review-shimmer')!
  // The shimmer has to cover exactly the picture, so both boxes must agree.
  expect(light.getBoundingClientRect()).toEqual(shownPicture()!.getBoundingClientRect())
  // The item's names grow from "green" to "green" and "blue", and then change to "green" and
  // "newest"; the shared "green" keeps the view open.
  draw(review([red, { ...green, replacement: blue }]))
  expect(shownPicture()?.src).toBe(blue.url)
  draw(review([red, { ...green, replacement: { ...red, uri: 'newest' } }]))
  expect(shownPicture()?.src).toBe(red.url)
  // Escape is handled on the group, which hears it because the focus was put on the Back button
  // inside.
  await userEvent.keyboard('{Escape}')
  expect(shownPicture()).toBeNull()
  expect(document.activeElement).toHaveAccessibleName('Open image 2 of 2')
})

test('a picture that came late opens, although others are still without one', async () => {
  // Empty uris don't count as names; otherwise the first item would match as well and be opened in
  // place of the second.
  show(review([{ uri: '' }, { uri: '', replacement: blue }]))
  await page.getByRole('button', { name: 'Open image 2 of 2' }).click()
  expect(shownPicture()?.src).toBe(blue.url)
})

test('zoom has five steps, and the keyboard keeps its place at the last', async () => {
  show(review([red]))
  await page.getByRole('button').click()
  const zoomIn = page.getByRole('button', { name: 'Zoom in' })
  const zoom = () => /scale\((.*)\)/.exec(transform())?.[1]
  const steps = []
  // Scale 1 is the fifth step, where the view starts, so four clicks reach the end.
  for (let step = 0; step < 4; step++) {
    await zoomIn.click()
    steps.push(zoom())
  }
  expect(steps).toEqual(['1.5', '2', '3', '4'])
  await expect.element(zoomIn).toBeDisabled()
  await page.getByRole('button', { name: 'Fit' }).click()
  expect(zoom()).toBe('1')
  await expect.element(page.getByRole('button', { name: 'Zoom out' })).toBeDisabled()
  // The fourth click disables the button that has the focus. Escape then works only because
  // ReviewSingle moves the focus to its own element.
  for (let step = 0; step < 4; step++) await zoomIn.click()
  await userEvent.keyboard('{Escape}')
  expect(shownPicture()).toBeNull()
})

test('the picture zooms by wheel and double click and follows the pointer', async () => {
  show(review([red]))
  await page.getByRole('button').click()
  const single = document.querySelector('.review-single')!
  // Tells whether the view claimed the event, which shows only on a cancelable one; it bubbles
  // from the image up to the group.
  const turnWheel = (options: WheelEventInit) => {
    const event = new WheelEvent('wheel', { bubbles: true, cancelable: true, ...options })
    shownPicture()!.dispatchEvent(event)
    return event.defaultPrevented
  }
  // A plain wheel turn is left to the page. Browsers also report a trackpad pinch as a wheel event
  // with ctrlKey set.
  expect(turnWheel({ deltaY: -1 })).toBe(false)
  expect(turnWheel({ deltaY: -1, ctrlKey: true })).toBe(true)
  await expect.poll(transform).toBe('translate(0px, 0px) scale(1.5)')

  const point = async (type: string, clientX: number, clientY: number) => {
    single.dispatchEvent(new PointerEvent(type, { bubbles: true, pointerId: 1, clientX, clientY }))
    // Gives the view a frame to take up each event before the next one is sent.
    await new Promise(requestAnimationFrame)
  }
  // The browser knows no active pointer with this id, and the real method would throw.
  vi.spyOn(single, 'setPointerCapture').mockImplementation(() => {})
  await point('pointerdown', 100, 100)
  await point('pointermove', 130, 80)
  await point('pointerup', 130, 80)
  // After the release the pointer no longer drags, so the shift stays at 130 - 100 and 80 - 100.
  await point('pointermove', 500, 500)
  expect(transform()).toBe('translate(30px, -20px) scale(1.5)')
  await page.getByRole('group').dblClick()
  expect(transform()).toBe('translate(0px, 0px) scale(1)')
  // These clicks bubble to the group as well, yet a double click on a button must not zoom the
  // picture.
  await page.getByRole('button', { name: 'Fit' }).dblClick()
  expect(transform()).toBe('translate(0px, 0px) scale(1)')
})

// Each row holds the end of the title, what onApprove answers and what is left in the field. A
// rejected promise counts like a refusal.
test.each<[string, () => Promise<boolean> | undefined, string]>([
  ['is cleared once the approval went out', async () => true, ''],
  ['is cleared where there is nothing to wait for', () => undefined, ''],
  ['stays when the approval was refused', async () => false, ' more space '],
  ['stays when the approval failed', () => Promise.reject(new Error('offline')), ' more space '],
])('the note %s', async (_, answer, left) => {
  const onApprove = vi.fn(answer)
  show(<ApprovalBar status="1 image ready for your review" onApprove={onApprove} disabled={false} />)
  const note = page.getByLabelText('Note for the agent')
  await note.fill(' more space ')
  await userEvent.keyboard('{Enter}')
  // The note is sent trimmed, while a kept one retains its spaces as they were typed.
  expect(onApprove).toHaveBeenCalledExactlyOnceWith('more space')
  await expect.element(note).toHaveValue(left)
})

test('the bar says what it was about as it closes, and a disabled one approves nothing', async () => {
  const onApprove = vi.fn()
  const bar = (status: string | null, disabled = false) => (
    <ApprovalBar status={status} onApprove={onApprove} disabled={disabled} />
  )
  const draw = show(bar('2 images ready for your review', true))
  await expect.element(page.getByRole('button', { name: 'Approve & continue' })).toBeDisabled()
  draw(bar('2 images ready for your review'))
  const note = page.getByLabelText('Note for the agent').element()
  // This Enter only confirms a composed character, as with Japanese input, so the enabled bar must
  // ignore it.
  note.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, isComposing: true }))
  draw(bar(null))
  // Sent straight to the element, the key gets past the inert bar, so approve itself has to notice
  // that nothing waits.
  note.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
  expect(onApprove).not.toHaveBeenCalled()
  const root = document.querySelector<HTMLElement>('.approval-bar')!
  // Placeholder and label are attributes and don't appear in textContent, which leaves the last
  // status and the button's text.
  expect([root.textContent, root.inert]).toEqual(['2 images ready for your reviewApprove & continue', true])
})
