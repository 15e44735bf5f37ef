import { createHash } from 'node:crypto'
import { workspaceFile } from 'platform/engine-module/scene-form'
import { withAddresses } from '../design/scene/withAddresses'
import type { Host } from '../Host'
import { extensionOf } from '../server/files/mediaTypes'
import { locateAddress, readAddress } from '../server/locateAddress'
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

/** A scene on its way elsewhere: it names as its own what it shows of other shelves, and those files go along by their new names. */
export async function takingAlong(host: Host, scene: string) {
  const files = new Map<string, Buffer>()
  const names = new Map<string, string>()
  for (const [address] of lettersOfText(scene).matchAll(/brisel:\/\/[^"\\\s#]+/g)) {
    const [content, ending] = (await readAddress(host, address)) ?? []
    if (!content) continue
    const name = `${createHash('sha256').update(content).digest('hex')}.${ending}`
    files.set(name, content)
    names.set(address, workspaceFile(name))
  }
  return { scene: files.size === 0 ? scene : withAddresses(scene, names), files }
}
