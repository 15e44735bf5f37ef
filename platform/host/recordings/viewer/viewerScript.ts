/*
 * Links the finished page with the window around it by messages. The turns are read once and stay
 * as they are; `milestones`, `shown` and `chosen` change with what the window sends, what is
 * scrolled to and what is selected. A click and `brisel-select` both end in `choose`, and new
 * milestones redraw the diamonds before turn and step are told again. Elements are found by
 * `data-turn` and `data-index`, so viewerPage must keep writing both.
 */
import { itemAt } from 'basics/lists'
import type { ViewerData } from './viewerPage'
import type { ShownStep, ShownTurn } from './viewerTurns'

// Runs in the viewer's page, in a frame that can reach nothing. It tells the window what is chosen and does what the window asks.

interface Milestone {
  readonly index: number
  /**
   * By the clock, like `begunAt`, whereas a step's `at` counts from the start of its turn.
   */
  readonly at: number
  readonly approx: boolean
  readonly label: string
}

/** The host has made the page, so what it is asked for is there. */
const partOf = <Part extends HTMLElement>(whole: ParentNode, selector: string): Part =>
  // biome-ignore lint/style/noNonNullAssertion: see above
  whole.querySelector<Part>(selector)!

const { turns } = JSON.parse(partOf<HTMLScriptElement>(document, '#viewer-data').text) as ViewerData
let milestones: readonly Milestone[] = []
let shown: ShownTurn | undefined
let chosen: { readonly turn: ShownTurn; readonly index: number } | undefined

const tell = (message: { readonly type: string }) => parent.postMessage(message, '*')
const sectionOf = ({ turn }: ShownTurn) => partOf(document, `section[data-turn="${turn}"]`)

/** The step that ran at this time by the clock, when it was one of the turn's. */
function stepAt(turn: ShownTurn, time: number): ShownStep | undefined {
  const [first] = turn.steps
  const next = turns[turns.indexOf(turn) + 1]?.steps[0]
  // A turn reaches up to the next one's first step, and the last turn has no end. With steps begun
  // at 1000 and 4000 and the next turn at 9000, 5000 finds the second step and 9000 none.
  if (!first || time < first.begunAt || (next && time >= next.begunAt)) return undefined
  return turn.steps.findLast(({ begunAt }) => begunAt <= time)
}

/** The milestones of a turn, by its own time. */
const milestonesOf = (turn: ShownTurn) =>
  milestones.flatMap((milestone) => {
    const step = stepAt(turn, milestone.at)
    if (!step) return []
    // Capped by the step's length, so that the person's time stays out. A step at 2000 that began
    // at 10000 and ran 500 puts a milestone of 13000 at 2500.
    const offset = step.at + Math.min(step.ms, milestone.at - step.begunAt)
    return [{ ...milestone, offset, pictures: step.pictures.slice(0, 4) }]
  })

const partsOf = (turn: ShownTurn) => ({
  steps: turn.steps.map(({ label, cat, ms, at, pictures }) => ({ label, cat, ms, at, picture: pictures.length > 0 })),
  milestones: milestonesOf(turn).map(({ label, offset, pictures }) => ({ label, at: offset, pictures })),
})

function tellTurn(): void {
  if (shown) tell({ type: 'brisel-turn', turn: shown.turn, ...partsOf(shown) } as { type: string })
}

function tellStep(): void {
  if (!chosen) return
  const { turn, index } = chosen
  const { request, ...step } = itemAt(turn.steps, index)
  const requests = request === undefined ? [] : [turn.requests[request]]
  tell({
    type: 'brisel-step',
    turn: turn.turn,
    index,
    ...partsOf(turn),
    ...step,
    requests,
    turnRequests: turn.requests,
    first: request ?? 0,
  } as { type: string })
}

function choose(turn: ShownTurn, index: number): void {
  chosen = { turn, index }
  for (const marked of document.querySelectorAll('[aria-current], .is-chosen, [aria-pressed="true"]')) {
    marked.removeAttribute('aria-current')
    marked.classList.remove('is-chosen')
    // Step buttons have no pressed state and must not gain one; only a picked diamond is released.
    if (marked.ariaPressed) marked.ariaPressed = 'false'
  }
  const section = sectionOf(turn)
  partOf(section, `li [data-index="${index}"]`).setAttribute('aria-current', 'step')
  partOf(section, `.segments [data-index="${index}"]`).classList.add('is-chosen')
  tellStep()
}

/**
 * In pixels: a diamond's button is 16 wide, which leaves one between neighbours.
 */
const milestoneRoom = 17

/** Diamonds stand where they happened, as far as there is room for each. */
function drawMilestones(turn: ShownTurn): void {
  const section = sectionOf(turn)
  const marks = milestonesOf(turn)
  const width = partOf(section, '.line').clientWidth
  const places = marks.map(({ offset }) => (turn.ms > 0 ? (offset / turn.ms) * width : 0))
  // Pushes crowded marks to the right, the first to 8.5 at least: 0, 5 and 300 become 8.5, 25.5
  // and 300.
  for (const [index, place] of places.entries())
    places[index] = Math.max(place, (places[index - 1] ?? -milestoneRoom / 2) + milestoneRoom)
  // Pulls them back from the right edge. In a width of 400, marks at 390 and 407 end at 374.5 and
  // 391.5.
  for (const [index, place] of [...places.entries()].toReversed())
    places[index] = Math.min(place, (places[index + 1] ?? width + milestoneRoom / 2) - milestoneRoom)
  partOf(section, '.milestones').replaceChildren(
    ...marks.map(({ index, label, offset, approx }, place) => {
      const mark = document.createElement('button')
      mark.type = 'button'
      mark.ariaLabel = label
      mark.ariaPressed = 'false'
      mark.dataset.approx = String(approx)
      mark.style.left = `${places[place]}px`
      const look = () => {
        const { x, y, width, height } = mark.getBoundingClientRect()
        tell({ type: 'brisel-milestone', step: index, offset, x, y, width, height } as { type: string })
      }
      const leave = () => tell({ type: 'brisel-milestone' })
      mark.onpointerenter = look
      mark.onfocus = look
      mark.onpointerleave = leave
      mark.onblur = leave
      mark.onclick = () => {
        for (const other of document.querySelectorAll('.milestones button')) other.ariaPressed = String(other === mark)
        tell({ type: 'brisel-milestone-pick', step: index, offset } as { type: string })
      }
      return mark
    }),
  )
}

addEventListener('message', ({ data, source }) => {
  if (source !== parent) return
  if (data.type === 'brisel-theme') document.documentElement.dataset.theme = data.theme
  if (data.type === 'brisel-milestones') {
    milestones = data.steps
    turns.forEach(drawMilestones)
    tellTurn()
    tellStep()
  }
  if (data.type === 'brisel-select') {
    const turn = turns.find((each) => each.turn === data.turn)
    // `choose` takes for granted that the elements exist, so an unknown turn or index stops here.
    if (!turn?.steps[data.index]) return
    choose(turn, data.index)
    // Works only after `choose`, which has just set the attribute on the row.
    partOf(sectionOf(turn), '[aria-current]').scrollIntoView({ block: 'nearest' })
  }
})

addEventListener('resize', () => turns.forEach(drawMilestones))

/** Whichever turn lies across the upper third is the one that is looked at. */
const reading = new IntersectionObserver(
  (entries) => {
    const entered = entries.find(({ isIntersecting }) => isIntersecting)
    if (!entered) return
    shown = turns.find(({ turn }) => String(turn) === (entered.target as HTMLElement).dataset.turn)
    tellTurn()
  },
  // Without a root of its own a frame's observer knows no margins.
  { root: document, rootMargin: '-30% 0px -70% 0px' },
)

for (const turn of turns) {
  const section = sectionOf(turn)
  reading.observe(section)
  section.addEventListener('click', ({ target }) => {
    // `closest` lets a click on a label or picture count for its row; diamonds carry no
    // `data-index` and fall through.
    const index = (target as Element).closest<HTMLElement>('li [data-index], .segments [data-index]')?.dataset.index
    if (index !== undefined) choose(turn, Number(index))
  })
}
