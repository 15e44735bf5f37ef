/*
 * Drives selects in a real browser by keyboard and mouse: a searched one of 5,000 values, a
 * fetched one and a short one. `list` and `trigger` are locators, which look the page up anew at
 * each use, so they serve across openings and tests. Checks are polled where the page may need
 * time to follow a key or a click.
 */
import { showPart } from 'editor-kit/ui/testing'
import { type ReactNode, useState } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { getDeepActiveElement } from '../keyboard'
import { Select } from '.'

/**
 * Name and position are the same number, so '2000' is the 2001st in the list.
 */
const typefaces = Array.from({ length: 5000 }, (_, position) => ({ name: `${position}` }))

/**
 * Each render makes new objects for the values, so the chosen one has to be recognised by its
 * content and not by identity.
 */
const options = (values: readonly { name: string }[]) =>
  values.map(({ name }) => (
    <Select.Option key={name} value={{ name }}>
      {name}
    </Select.Option>
  ))

function Typeface({ children }: { children?: ReactNode }) {
  const [value, setValue] = useState({ name: '2000' })
  return (
    <Select values={typefaces} extractString={({ name }) => name} searchPlaceholder="Search">
      {(trigger) => (
        <button type="button" {...trigger} aria-label={`${value.name} – Typeface`}>
          {children}
        </button>
      )}
      {({ values, searchHeader }) => (
        <Select.Options value={value} onChange={setValue} header={searchHeader}>
          {options(values)}
        </Select.Options>
      )}
    </Select>
  )
}

const list = page.getByRole('listbox')
/**
 * The name matches a part of the label, so the button is still found after another value has been
 * chosen.
 */
const trigger = page.getByRole('button', { name: 'Typeface' })
const isOpen = () => list.elements().length > 0
/** What a screen reader says of the option that the keys have reached. */
function active() {
  const listed = list.element()
  // The id is looked up in the list's own root, as `document.getElementById` doesn't see into a
  // shadow root.
  const option = (listed.getRootNode() as ShadowRoot).getElementById(listed.getAttribute('aria-activedescendant') ?? '')
  return option && `${option.textContent}, ${option.ariaPosInSet} of ${option.ariaSetSize}`
}
/**
 * The option must lie wholly between the upper and the lower edge of the list; one cut off doesn't
 * count.
 */
const isActiveInSight = () => {
  const seen = list.element().getBoundingClientRect()
  const { top, bottom } = list.element().querySelector('[data-active=true]')!.getBoundingClientRect()
  return top >= seen.top && bottom <= seen.bottom
}

test('one of 5,000 is found by the arrow keys and by its name, from the one that is chosen', async () => {
  await showPart(<Typeface />)
  await userEvent.keyboard('{Tab}{Enter}')
  // Opening moves the focus to the search field, and the keys below are typed there.
  await expect.poll(() => getDeepActiveElement()?.getAttribute('name')).toBe('searchable-select-search')
  expect(active()).toBe('2000, 2001 of 5000')
  expect(isActiveInSight()).toBe(true)
  // Seventy presses lead from 2000 to 2070, so the list has to scroll along.
  await userEvent.keyboard('{ArrowDown>70/}')
  expect(active()).toBe('2070, 2071 of 5000')
  await expect.poll(isActiveInSight).toBe(true)
  // Only a small part of the 5,000 options may be in the page at a time.
  expect(list.getByRole('option').elements().length).toBeLessThan(200)

  // The exact name scores 1 and comes first. Near ones may stay, such as '4320' with (0.5 + 0.75 +
  // 0.5) / 4, about 0.44.
  await userEvent.keyboard('4321')
  await expect.poll(() => list.getByRole('option').first().element().textContent).toBe('4321')
  // One step down must land on the first result, not on the second.
  await userEvent.keyboard('{ArrowDown}{Enter}')
  await expect.poll(isOpen).toBe(false)
  await expect.poll(() => getDeepActiveElement()?.ariaLabel).toBe('4321 – Typeface')
  // The position among all 5,000 shows that the query is gone after the choice.
  await userEvent.keyboard('{Enter}')
  await expect.poll(active).toBe('4321, 4322 of 5000')
  await userEvent.keyboard('{Tab}')
  await expect.poll(isOpen).toBe(false)
})

test('a long list is never blank while it scrolls', async () => {
  await showPart(<Typeface />)
  await trigger.click()
  await expect.poll(isOpen).toBe(true)
  const scroller = list.element()
  // Goes far down, back up and to the very end in jumps, so the options for each place have to be
  // drawn afresh.
  for (const top of [0, 60_000, 20_000, scroller.scrollHeight]) {
    scroller.scrollTo({ top })
    // The list gets a single frame to draw what belongs at the new position.
    await new Promise(requestAnimationFrame)
    const { left, top: above, height } = scroller.getBoundingClientRect()
    // The point 20 pixels from the left edge, at half the height, must hit an option with a number
    // rather than a gap.
    const middle = (scroller.getRootNode() as ShadowRoot).elementFromPoint(left + 20, above + height / 2)
    expect(middle?.closest('[role=option]')?.textContent).toMatch(/^\d+$/)
  }
  await list.getByRole('option', { name: '4999' }).click()
  await expect.poll(() => trigger.element().ariaLabel).toBe('4999 – Typeface')
})

test('values are fetched at each opening, and an answer that comes late is not taken for the newer one', async () => {
  // Keeps the `resolve` of each fetch, so the test decides when and in which order they answer.
  const answers: ((values: { name: string }[]) => void)[] = []
  await showPart(
    <Select.Async fetchValues={() => new Promise<{ name: string }[]>((resolve) => answers.push(resolve))}>
      {(props) => (
        <button type="button" {...props}>
          Typeface
        </button>
      )}
      {({ values }) => <Select.Options>{options(values)}</Select.Options>}
    </Select.Async>,
  )
  // Three clicks open, close and open again, which makes two fetches, the first of them out of
  // date.
  for (let press = 0; press < 3; press++) await trigger.click()
  expect(answers).toHaveLength(2)
  // The newer answer comes first, and the older one that follows it must be dropped.
  answers[1]!([{ name: 'New' }])
  answers[0]!([{ name: 'Old' }])
  await expect.poll(() => list.elements().map((element) => element.textContent)).toEqual(['New'])
})

test('without a search, Home and End go to the ends of the list', async () => {
  await showPart(
    <Select>
      {(props) => (
        <button type="button" {...props}>
          Weight
        </button>
      )}
      {() => (
        <Select.Options value="Bold">
          {['Light', 'Bold', 'Black'].map((name) => (
            <Select.Option key={name} value={name}>
              {name}
            </Select.Option>
          ))}
        </Select.Options>
      )}
    </Select>,
  )
  await userEvent.keyboard('{Tab}{Enter}')
  // The keys start from the chosen value, here the second, so End and Home both have somewhere to
  // go.
  await expect.poll(active).toBe('Bold, 2 of 3')
  await userEvent.keyboard('{End}')
  expect(active()).toBe('Black, 3 of 3')
  await userEvent.keyboard('{Home}')
  expect(active()).toBe('Light, 1 of 3')
})
