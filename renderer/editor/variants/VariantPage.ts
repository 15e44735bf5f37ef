import type { TrelvoEngine } from 'editor-kit'
import { embedEngineResource, type StoreResource } from '../resources/saveSceneWithResources'

/** One page of a variant, as it is kept outside the editor. */
export interface VariantPage {
  /** The page with all that is on it. */
  readonly scene: string
  readonly purpose: string | null
  readonly width: number
  readonly height: number
}

export const purposeEntry = 'brisel.pagePurpose'

/** Addresses that stay readable in other engines. */
const portable = ['https', 'brisel', 'workspace', 'data', 'bundle']

type Engine = Pick<TrelvoEngine, 'block' | 'scene' | 'editor'>

/** The pages of the scene, each with its pictures and fonts at addresses that any editor of the design can read. */
export async function capturePages(engine: Engine, store?: StoreResource): Promise<readonly VariantPage[]> {
  const { block, scene } = engine
  const embedded = new Map<string, Promise<string>>()
  const persist = async (address: string) => {
    const [file = '', ...fragment] = address.split(/(?=#)/)
    const answer = embedded.get(file) ?? embedEngineResource(engine, file, store)
    embedded.set(file, answer)
    return (await answer) + fragment.join('')
  }
  const pages: VariantPage[] = []
  for (const page of scene.getPages())
    pages.push({
      scene: await saveWhole((onResource) => block.saveToString([page], portable, onResource), persist),
      purpose: block.hasMetadata(page, purposeEntry) ? block.getMetadata(page, purposeEntry) : null,
      width: block.getWidth(page),
      height: block.getHeight(page),
    })
  return pages
}

/** The engine goes on past a resource that can't be kept; the pages must not. */
async function saveWhole(
  save: (persist: (address: string) => Promise<string>) => Promise<string>,
  persist: (address: string) => Promise<string>,
): Promise<string> {
  let failure: unknown
  const text = await save((address) =>
    persist(address).catch((error) => {
      failure = error ?? new Error(`${address} could not be kept.`)
      return address
    }),
  )
  if (failure) throw failure
  return text
}
