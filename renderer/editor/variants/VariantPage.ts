import { purposeEntry } from 'configurations/purposes'
import type { TrelvoEngine } from 'editor-kit'
import { readDurably, type WholeDesign } from '../resources/readDurably'
import { embedEngineResource, type StoreResource } from '../resources/saveSceneWithResources'

/** One page of a variant, as it is kept outside the editor. */
export interface VariantPage {
  /** The page with all that is on it. */
  readonly scene: string
  readonly purpose: string | null
  readonly width: number
  readonly height: number
}

/** Addresses that stay readable in other engines. */
const portable = ['https', 'brisel', 'workspace', 'data', 'bundle']

type Engine = Pick<TrelvoEngine, 'block' | 'scene' | 'editor'>

/** The pages of the scene, each with its pictures and fonts at addresses that any editor of the design can read. */
export function capturePages(
  engine: Engine,
  store?: StoreResource,
  whole: WholeDesign = (read) => read(),
): Promise<readonly VariantPage[]> {
  const { block, scene } = engine
  const embedded = new Map<string, Promise<string>>()
  const keep = async (address: string) => {
    const [file = '', ...fragment] = address.split(/(?=#)/)
    const answer = embedded.get(file) ?? embedEngineResource(engine, file, store)
    embedded.set(file, answer)
    return (await answer) + fragment.join('')
  }
  const read = async (durable: (address: string) => string) => {
    const pages: VariantPage[] = []
    for (const page of scene.getPages())
      pages.push({
        scene: await block.saveToString([page], portable, durable),
        purpose: block.hasMetadata(page, purposeEntry) ? block.getMetadata(page, purposeEntry) : null,
        width: block.getWidth(page),
        height: block.getHeight(page),
      })
    return pages
  }
  return readDurably((durable) => whole(() => read(durable)), keep)
}
