import type { PayloadOf } from 'renderer/bridge'
import { keepRatings } from '../design/plan/brief/reading/ratings'
import { readBrief } from '../design/plan/brief/reading/readBrief'
import { planFromMessage } from '../design/plan/planFromMessage'
import type { StoredDesign } from '../store/records'
import type { Store } from '../store/Store'
import { rateBrief } from '../workers'
import { attachedTo } from './attached'
import { marksIn } from './requests/reading/marks'
import { withNotes } from './scenarios/firstBuild'
import { shortfall } from './scenarios/shortfall'

/** Letters that are read faster than a worker starts. */
const shortText = 100

type Sent = Pick<PayloadOf<'send'>, 'tabId' | 'text' | 'attachments'>

/** Has a long brief read by a worker before the agent hears it, since everybody else would have to wait for that. */
export async function readAhead(
  store: Store,
  { id, attachments, tabs, workingTabId }: StoredDesign,
  { text, tabId = workingTabId, attachments: sent = [] }: Sent,
): Promise<void> {
  const tab = tabs.find((each) => each.id === tabId)
  if (tab?.kind !== 'design' || tab.scene) return
  await read(text)
  const notes = attachments.filter((each) => /^\.?(?:txt|md)$/i.test(each.ext) && sent.some(({ id }) => id === each.id))
  if (notes.length > 0)
    await read(withNotes(text, attachedTo(text, notes, (file) => store.readFile({ design: id }, file)).notes))
}

/** Without the worker it takes as long as it takes. */
async function read(text: string): Promise<void> {
  if (text.length > shortText) keepRatings(await rateBrief(text).catch(() => []))
}

const restMs = 1000
/** Patterns are made ready for each kind of letters by itself. */
const samples = ['Poster for the jazz night on 12 June, £5', 'Plakat für den Jazzabend – 12. Juni, 5 €']

/**
 * Reads what the first messages need while nobody waits for it, one thing after the other: the reader's network, the patterns of all
 * words that it knows, typefaces. The host would stand still for half a second. Gives what ends it.
 */
export function prepareReading(): () => void {
  const steps = samples.flatMap((sample) => [
    () => readBrief(sample),
    () => planFromMessage(sample),
    () => shortfall(sample, planFromMessage(sample)),
    // Later wishes have a reader of their own.
    () => marksIn(sample, []),
  ])
  const prepare = () => {
    steps.shift()?.()
    if (steps.length === 0) clearInterval(timer)
  }
  const timer = setInterval(prepare, restMs).unref()
  return () => clearInterval(timer)
}
