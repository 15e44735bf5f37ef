import { leaveField } from '../writing/leaveField'

/** What may go with the window, and what the person reads who closes it. */
const sentences = {
  unsaved: 'The design changed while saving. Please try closing again.',
  storing: 'Saving is taking too long. Please try again.',
  written: 'What you have written in an open form would be lost. Send it, or close again to give it up.',
  exporting: 'A file is still being exported and would be lost. Wait for it, or close again to give it up.',
  generating: 'Something is still being generated and would be lost. Wait for it, or close again to give it up.',
}

export type Loss = keyof typeof sentences

interface Holder {
  /** What would be lost if the window went now, each with what it belongs to. */
  readonly losses?: () => readonly (readonly [owner: object, loss: Loss])[]
  /** Puts what it can to where the next window finds it. There is no time but for what follows at once. */
  readonly keep?: () => void
}

const holders = new Set<Holder>()
/** The person has heard that these would be lost. */
let toldOf: ReadonlySet<object> = new Set()

/** Whoever holds something of the person's that isn't stored says so here. Whatever ends the window asks all of them. */
export function holdForPerson(holder: Holder): () => void {
  holders.add(holder)
  return () => void holders.delete(holder)
}

/** Something would be lost until this is over. */
export function atRiskUntil<Result>(done: Promise<Result>, loss: Loss = 'storing'): Promise<Result> {
  return done.finally(holdForPerson({ losses: () => [[done, loss]] }))
}

const allLosses = () => [...holders].flatMap((holder) => holder.losses?.() ?? [])

/** Edits can still be saved, and everything else was given up by who knows of it. */
const untold = () => allLosses().filter(([owner, loss]) => loss === 'unsaved' || !toldOf.has(owner))

export const isBeingStored = (): boolean => untold().some(([, loss]) => loss === 'storing')

/** Closing gives up what isn't there yet. The person hears of it before, once. */
export function refuseLosses(): void {
  const [news] = untold()
  toldOf = new Set(allLosses().map(([owner]) => owner))
  if (news) throw new Error(sentences[news[1]])
}

/** From now on nobody leaves the page without being asked about what would be lost. Everything else is kept. */
export function guardPage(): () => void {
  const ask = (event: Event) => {
    if (untold().length > 0) event.preventDefault()
    // What was being typed is on its way then, and arrives also when the page goes.
    leaveField(document.body)
  }
  const keep = () => {
    for (const holder of holders) holder.keep?.()
  }
  window.addEventListener('beforeunload', ask)
  window.addEventListener('pagehide', keep)
  return () => {
    window.removeEventListener('beforeunload', ask)
    window.removeEventListener('pagehide', keep)
  }
}
