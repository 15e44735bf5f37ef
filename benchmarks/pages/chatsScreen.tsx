/*
 * Times the library screen in two ways: how long one changed title takes to appear among 50 and
 * among 1,000 designs, and how long a screen of 1,000 takes to open compared with the same
 * elements without React. Every screen renders synchronously into a host of its own. The clock
 * starts inside an animation frame and stops in a timer task, so that the browser's rendering of
 * that frame counts too.
 */
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { type DesignSummary, keepUnchanged } from 'renderer/bridge'
import { ChatsScreen } from 'renderer/library'

const rounds = 20
const counts = [50, 1000]
const hour = 3_600_000
const now = Date.now()

/**
 * Three blank pictures of different heights, handed out in turn: design 4 gets the second, which
 * is 480 high.
 */
const pictures = [320, 480, 600].map((height) =>
  Object.assign(document.createElement('canvas'), { width: 480, height }).toDataURL(),
)

const designOf = (index: number, title = `Design ${index}`): DesignSummary => ({
  id: `d${index}`,
  title,
  revision: 1,
  designType: 'image',
  thumbnail: pictures[index % pictures.length],
  tabs: [{ id: `t${index}`, kind: 'design', revision: 1, updatedAt: now - index * hour }],
  tabCount: 1,
  workingTabId: `t${index}`,
  createdAt: now - index * hour,
  updatedAt: now - index * hour,
})

const library = (count: number) => Array.from({ length: count }, (_, index) => designOf(index))

interface Screen {
  readonly host: HTMLElement
  /** Takes the host's list as a push brings it: all records are new. */
  readonly push: (designs: readonly DesignSummary[]) => void
  readonly close: () => void
}

function newScreen(): Screen {
  const host = document.body.appendChild(document.createElement('div'))
  host.className = 'app'
  host.style.cssText = 'position: absolute; inset: 0; display: flex; contain: strict'
  const root = createRoot(host)
  let shown: readonly DesignSummary[] | undefined
  const push = (designs: readonly DesignSummary[]) => {
    shown = keepUnchanged(shown, designs)
    const actions = { onOpen: () => {}, onAction: async () => {}, onCreate: () => {}, onHome: () => {} }
    flushSync(() => root.render(<ChatsScreen styles={[]} designs={shown!} runningJobs={[]} {...actions} />))
  }
  const close = () => {
    root.unmount()
    host.remove()
  }
  return { host, push, close }
}

/**
 * Set during a frame's callbacks, the timer fires as a task of its own once that frame has been
 * rendered.
 */
const afterFrame = () => new Promise((done) => setTimeout(done))
const frame = () => new Promise<number>(requestAnimationFrame)
/** Until what was drawn is on the screen. */
const painted = async () => {
  await frame()
  await afterFrame()
}
/**
 * Cards may arrive over several frames, so this looks again in each. It ends only when `count`
 * articles exist, so `count` must not exceed what the screen draws.
 */
const allShown = async ({ host }: Screen, count: number) => {
  while (host.querySelectorAll('article').length < count) await frame()
  await painted()
}

/** Milliseconds from a push that changes one title to the title on the screen, for a small and a large collection. */
export async function timePushes(): Promise<[small: number, large: number]> {
  const best = counts.map(() => Number.POSITIVE_INFINITY)
  const screens = counts.map(newScreen)
  for (const [index, screen] of screens.entries()) {
    const count = counts[index]!
    screen.push(library(count))
    await allShown(screen, count)
  }
  for (let round = 0; round < rounds; round++)
    for (const [index, { host, push }] of screens.entries()) {
      const title = `Changed ${round}`
      // All records are made anew before the clock starts. The one at index 3 gets a title with
      // the round's number, so a title left from an earlier round cannot pass the check below.
      const designs = library(counts[index]!).with(3, designOf(3, title))
      await frame()
      const start = performance.now()
      push(designs)
      await afterFrame()
      best[index] = Math.min(best[index]!, performance.now() - start)
      const shown = host.querySelector('[data-tile-id="d3"] h3')?.textContent
      if (shown !== title) throw new Error('The change is not shown.')
    }
  for (const screen of screens) screen.close()
  return best as [number, number]
}

/** Milliseconds until the large collection shows its head and first rows, and until the browser shows the same bare elements. */
export async function timeOpening(): Promise<{ readonly screen: number; readonly bare: number }> {
  const best = { screen: Number.POSITIVE_INFINITY, bare: Number.POSITIVE_INFINITY }
  const time = async (name: keyof typeof best, draw: () => void) => {
    await painted()
    await frame()
    const start = performance.now()
    draw()
    await afterFrame()
    best[name] = Math.min(best[name], performance.now() - start)
  }
  const designs = library(1000)
  for (let round = 0; round < 8; round++) {
    const screen = newScreen()
    let firstRows: Node | undefined
    await time('screen', () => {
      screen.push(designs)
      // Copied straight after the synchronous render, before later frames can add cards. The clone
      // has the elements but none of their event listeners.
      firstRows = screen.host.firstChild!.cloneNode(true)
    })
    if (screen.host.querySelectorAll('h1, article').length < 20) throw new Error('The first rows are not shown.')
    // Lets the remaining cards finish, so that their rendering does not run into the measurement
    // of the bare elements.
    await allShown(screen, designs.length)
    screen.close()

    const bare = newScreen()
    await time('bare', () => bare.host.append(firstRows!))
    bare.close()
  }
  return best
}
