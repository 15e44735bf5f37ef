import { configForSetup } from 'configurations'
import type { PayloadOf } from 'renderer/bridge'
import { attachmentKindOf } from 'renderer/rules'
import type { Host } from '../Host'
import { withAllCopies } from '../life/ownCopies'
import { tabOf } from '../snapshot/designViews'
import { newTab, openedBeside, withTab } from '../store/changes'
import { newDesignUri } from '../store/designUri'
import type { StoredDesign, StoredTab } from '../store/records'
import { readArchive } from './archive'
import { designEndings, designIn, shelve } from './designFile'
import { setupOffers } from './setupOffers'

type Sent = Pick<PayloadOf<'send'>, 'tabId' | 'attachments'>

/**
 * A design file or a photo that comes with a message as “Design to edit” is what the message is about. It opens in the message's tab,
 * or beside the design that is there. Gives the tab in which the agent works then.
 */
export async function openDesignToEdit(
  host: Host,
  design: StoredDesign,
  { tabId: given, attachments = [] }: Sent,
): Promise<readonly [StoredDesign, string]> {
  const tabId = given ?? design.workingTabId
  const meant = attachments.filter(({ intent }) => intent === 'edit').map(({ id }) => id)
  const toEdit = design.attachments.filter(({ id, sent }) => !sent && meant.includes(id))
  const attached = toEdit.find(({ ext }) => designEndings.includes(ext))
  if (!attached?.file)
    return toEdit.some(({ ext }) => attachmentKindOf(ext) === 'image')
      ? besideWhatIsThere(design, tabId)
      : [design, tabId]
  const { name } = attached
  const file = designIn(await readArchive(host.store.filePath({ design: design.id }, attached.file), name), name)
  const config = file.config ?? configForSetup(setupOffers(file.content).suggested)
  const document = { ...(await shelve(host.store, { design: design.id }, file)), config, designUri: newDesignUri() }
  const tab = tabOf(design, tabId)
  if (isEmpty(tab))
    return [await withAllCopies(host, withTab(design, tabId, { ...document, revision: tab.revision + 1 })), tabId]
  const opened = newTab({ kind: 'design', designBrandId: tab.designBrandId, ...document })
  return [await withAllCopies(host, openedBeside(design, tab, opened)), opened.id]
}

const isEmpty = ({ kind, plan, scene }: StoredTab) => kind === 'design' && !scene && !plan

/** A photo to edit is a design of its own, so it gets a tab where there is one already. */
function besideWhatIsThere(design: StoredDesign, tabId: string): readonly [StoredDesign, string] {
  const tab = tabOf(design, tabId)
  if (isEmpty(tab) || tab.kind === 'style') return [design, tabId]
  const opened = newTab({ kind: 'design', designBrandId: tab.designBrandId })
  return [openedBeside(design, tab, opened), opened.id]
}
