import type { PayloadOf } from 'renderer/bridge'
import { keepRatings } from '../design/plan/brief/reading/ratings'
import type { StoredDesign } from '../store/records'
import type { Store } from '../store/Store'
import { rateBrief } from '../workers'
import { attachedTo } from './attached'
import { withNotes } from './scenarios/firstBuild'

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
