import { join } from 'node:path'
import { AssetAPI } from 'editor-kit/api'
import { startEngine } from 'platform/engine-module/testing'
import { staticFiles } from 'platform/static-files'
import type { Figure } from '../tools/bench'
import { projectRoot } from '../tools/typescript/areas.mjs'
import { withPage } from './browser/runInPage'
import { fastest } from './fastest'

const assetCount = 100_000
const words = ['river', 'forest', 'harbour', 'market', 'window', 'garden', 'bridge', 'mountain']

/** Large libraries answer at once, and many large pictures take no more memory than what of them is seen. */
export default async function measure(): Promise<Figure[]> {
  const served = staticFiles.flatMap((file) => ('from' in file ? [[file.address, file.from] as const] : []))
  const held = await withPage(
    join(projectRoot, 'benchmarks/browser/pictureMemory.ts'),
    (page) => page.evaluate<number>('benchmark()'),
    Object.fromEntries(served),
  )
  return [
    { name: `A searched page of ${assetCount} assets, to a plain filter`, ratio: await measureSearch(), limit: 3 },
    { name: 'Decoded pixels of 200 photographs, to those that are seen', ratio: held, limit: 1.02 },
  ]
}

async function measureSearch(): Promise<number> {
  const assets = new AssetAPI((await startEngine()).native)
  const library = Array.from({ length: assetCount }, (_, index) => {
    const [first, second] = [words[index % words.length]!, words[(index >> 3) % words.length]!]
    return { id: `asset-${index}`, label: { en: `${first} ${second} ${index}` }, tags: { en: [second] } }
  })
  assets.addLocalSource('library')
  for (const asset of library) assets.addAssetToSource('library', asset)
  let searches = 0
  const filter = () => {
    const word = `harbour market ${searches % 10}`
    return library.filter(({ label }) => label.en.toLowerCase().includes(word)).slice(0, 50)
  }
  // Another text each time: nothing is answered from memory.
  const search = () => assets.findAssets('library', { query: `harbour ${++searches % 1000}`, page: 0, perPage: 50 })
  await search()
  const [plain, searched] = await fastest([filter, search], 30)
  return searched / plain
}
