/*
 * Plays two old chats and adds one old style, then reports them as the result of an import. All of
 * it goes into the given draft, and nothing is read from an earlier workspace.
 */
import type { ImportResult } from 'renderer/bridge'
import type { Draft } from '../store/Draft'
import type { Store } from '../store/Store'
import { addStyle } from './addSampleContent'
import { playedDesign, type SampleChat } from './playedDesign'
import { earlierStyle } from './styles/sampleStyles'

const chats: readonly SampleChat[] = [
  { id: '5eed0000-0040-4000-8000-000000000010', brief: 'Poster for the winter reading on 12 December', daysAgo: 160 },
  { id: '5eed0000-0041-4000-8000-000000000010', brief: 'Postcard about the new tram line, in yellow', daysAgo: 190 },
]

/** Brings in what stands for the person's workspace of before. */
export async function addEarlierWorkspace(store: Store, draft: Draft): Promise<ImportResult> {
  const style = earlierStyle()
  await addStyle(store, draft, style, 170)
  const designs = await Promise.all(chats.map((chat) => playedDesign(store, draft, chat)))
  for (const design of designs) draft.putDesign(design)
  // Only pictures that are filled in count. Empty places in a plan are passed over, and a design
  // without a plan adds 0.
  const assets = designs.reduce((sum, { tabs }) => sum + (tabs[0]?.plan?.pictures.filter(Boolean).length ?? 0), 0)
  return { designs: designs.length, styles: 1, assets, failed: 0, skipped: 0 }
}
