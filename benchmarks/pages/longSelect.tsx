/*
 * Times how long a select of 5,000 values keeps the main thread busy when it opens, scrolls and
 * filters. The select is mounted once; each round then opens the list, scrolls it, types queries
 * and closes it again. Every step keeps its least time in `least`, and the result takes the
 * longest step for each of the three names.
 */
import { Select } from 'editor-kit/ui/design-system'
import { mountParts } from 'editor-kit/ui/testing/mountParts'
import { flushSync } from 'react-dom'

const values = Array.from({ length: 5000 }, (_, position) => `Typeface ${position}`)
const rounds = 10

const picker = (
  <Select values={values} placement="bottom-start">
    {(trigger) => (
      <button type="button" {...trigger}>
        Typeface
      </button>
    )}
    {({ values: shown, searchHeader }) => (
      <Select.Options value={values[2500]} header={searchHeader}>
        {shown.map((name) => (
          <Select.Option key={name} value={name}>
            {name}
          </Select.Option>
        ))}
      </Select.Options>
    )}
  </Select>
)

const frame = () => new Promise(requestAnimationFrame)

/**
 * Milliseconds of the page's thread until a list of 5,000 has answered, script and layout: of each step the least of all rounds,
 * and of the steps the longest.
 */
export async function timeList(): Promise<Record<string, number>> {
  const host = document.body.appendChild(document.createElement('div'))
  const { root, draw } = await mountParts(host)
  draw(picker)
  const least: Record<'opening' | 'scrolling' | 'filtering', number[]> = { opening: [], scrolling: [], filtering: [] }
  const list = () => root.querySelector<HTMLElement>('[role=listbox]')!
  const time = async (name: keyof typeof least, step: number, act: () => void) => {
    await frame()
    const start = performance.now()
    // flushSync has React commit the updates of `act` before it returns, so that rendering falls
    // inside the measured time.
    flushSync(act)
    // Asks for the layout, which the frame would wait for.
    list().getBoundingClientRect()
    const took = performance.now() - start
    // In the first round nothing is stored yet and `took` is compared with itself; later, 12 after
    // 9 leaves 9.
    least[name][step] = Math.min(took, least[name]![step] ?? took)
  }
  for (let round = 0; round < rounds; round++) {
    const button = root.querySelector('button')!
    await time('opening', 0, () => button.click())
    if (list().querySelectorAll('[role=option]').length < 10) throw new Error('The list shows no options.')
    for (let step = 0; step < 10; step++)
      await time('scrolling', step, () => {
        // Gives 0, 300, 12000, 900, 24000 and so on: the list jumps far back and forth instead of
        // moving on to neighbouring options.
        list().scrollTop = step * (step % 2 ? 300 : 6000)
        // The browser sends its own scroll event only with a later frame, outside the measured
        // time.
        list().dispatchEvent(new Event('scroll'))
      })
    for (const [step, query] of ['4', '42', '421'].entries())
      await time('filtering', step, () => {
        const input = root.querySelector('input')!
        // React shadows `value` on the input itself to notice changes. The setter of the prototype
        // goes past that, so the input event counts as a real change.
        Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')!.set!.call(input, query)
        input.dispatchEvent(new Event('input', { bubbles: true }))
      })
    button.click()
    while (list()) await frame()
  }
  return Object.fromEntries(Object.entries(least).map(([name, steps]) => [name, Math.max(...steps)]))
}
