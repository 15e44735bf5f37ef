import type { Host } from '../Host'
import { extensionOf } from '../server/files/mediaTypes'
import { locateAddress } from '../server/locateAddress'
import { designFiles } from '../snapshot/addresses'
import type { Draft } from '../store/Draft'
import { linkDurably } from '../store/durableFiles'
import type { StoredDesign } from '../store/records'
import { addressesIn, lettersOfText, needsOf } from './needs'

/** Keeps what these addresses show with the design, so that it looks the same whatever becomes of styles, packs and other designs. */
export async function withOwnCopies(
  host: Host,
  design: StoredDesign,
  addresses: Iterable<string>,
): Promise<StoredDesign> {
  const copies = { ...design.copies }
  for (const address of addresses) {
    if (address in copies || address.startsWith(designFiles(design.id))) continue
    const found = await locateAddress(host, address.replace('brisel://', ''))
    // What is gone already can't be kept.
    if (found)
      copies[address] = await host.store.adoptFile(
        { design: design.id },
        found.path,
        extensionOf(found.path),
        found.isContentNamed ? linkDurably : undefined,
      )
  }
  return Object.keys(copies).length > Object.keys(design.copies ?? {}).length ? { ...design, copies } : design
}

/** The same for everything that the design has. */
export const withAllCopies = async (host: Host, design: StoredDesign): Promise<StoredDesign> =>
  withOwnCopies(host, design, (await needsOf(host.store, { design: design.id }, design)).addresses)

/** To be called with whatever scene or pages come from a window: the person may have used anything there. */
export async function keepCopies(host: Host, draft: Draft, designId: string, text: string): Promise<void> {
  const design = draft.design(designId)
  const kept = await withOwnCopies(host, design, addressesIn(lettersOfText(text)))
  if (kept !== design) draft.putDesign(kept)
}

/** Before a style's files go. Designs of older data folders have kept none so far. */
export async function keepAllCopies(host: Host, draft: Draft): Promise<void> {
  for (const design of draft.allDesigns()) {
    const kept = await withAllCopies(host, design)
    if (kept !== design) draft.putDesign(kept)
  }
}
