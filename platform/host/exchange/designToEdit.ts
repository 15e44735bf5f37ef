import { configForSetup } from 'configurations'
import type { PayloadOf } from 'renderer/bridge'
import type { Host } from '../Host'
import { withAllCopies } from '../life/ownCopies'
import { tabOf } from '../snapshot/designViews'
import { newTab, openedBeside, withTab } from '../store/changes'
import { newDesignUri } from '../store/designUri'
import type { StoredDesign } from '../store/records'
import { readArchive } from './archive'
import { designEndings, designIn, shelve } from './designFile'
import { setupOffers } from './setupOffers'

type Sent = Pick<PayloadOf<'send'>, 'tabId' | 'attachments'>

/**
 * A design file that comes with a message as “Design to edit” is what the message is about. It opens in the message's tab, or beside
 * the design that is there. Gives the tab in which the agent works then.
 */
export async function openDesignToEdit(
  host: Host,
  design: StoredDesign,
  { tabId: given, attachments = [] }: Sent,
): Promise<readonly [StoredDesign, string]> {
  const tabId = given ?? design.workingTabId
  const meant = attachments.filter(({ intent }) => intent === 'edit').map(({ id }) => id)
  const attached = design.attachments.find(
    ({ id, ext, sent }) => !sent && designEndings.includes(ext) && meant.includes(id),
  )
  if (!attached?.file) return [design, tabId]
  const { name } = attached
  const file = designIn(await readArchive(host.store.filePath({ design: design.id }, attached.file), name), name)
  const config = file.config ?? configForSetup(setupOffers(file.content).suggested)
  const document = { ...(await shelve(host.store, { design: design.id }, file)), config, designUri: newDesignUri() }
  const tab = tabOf(design, tabId)
  if (tab.kind === 'design' && !tab.scene && !tab.plan)
    return [await withAllCopies(host, withTab(design, tabId, { ...document, revision: tab.revision + 1 })), tabId]
  const opened = newTab({ kind: 'design', designBrandId: tab.designBrandId, ...document })
  return [await withAllCopies(host, openedBeside(design, tab, opened)), opened.id]
}
