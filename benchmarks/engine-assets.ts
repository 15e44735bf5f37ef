/*
 * Builds a library of 100,000 assets in a local source of a fresh engine and compares searching it
 * with a plain filter over the same array. The figure for pictures comes from a browser page,
 * which is awaited before the search starts, so the two measurements don't overlap.
 */
import { AssetAPI } from 'editor-kit/api'
import { startEngine } from 'platform/engine-module/testing'
import type { Figure } from 'tools/bench'
import { fastest } from './measuring/least'
import { withPage } from './measuring/withPage'

const assetCount = 100_000
const words = ['river', 'forest', 'harbour', 'market', 'window', 'garden', 'bridge', 'mountain']

/** Large libraries answer at once, and many large pictures take no more memory than what of them is seen. */
export default async function measure(): Promise<readonly Figure[]> {
  const memory = await withPage<typeof import('./pages/pictureMemory')>('pictureMemory', async ({ call }) => [
    {
      name: 'Decoded pixels of 200 photographs, to those that are seen',
      ratio: await call('mostHeldPixels'),
      limit: 1.02,
    },
  ])
  return [
    { name: `A searched page of ${assetCount} assets, to a plain filter`, ratio: await measureSearch(), limit: 3 },
    ...memory,
  ]
}

async function measureSearch(): Promise<number> {
  const assets = new AssetAPI((await startEngine()).native)
  const library = Array.from({ length: assetCount }, (_, index) => {
    // The first word changes with each asset, the second with every eighth, so all 64 pairs occur
    // in any 64 assets in a row. Asset 10 takes words 2 and 1 and is labelled "harbour forest 10".
    const [first, second] = [words[index % words.length]!, words[(index >> 3) % words.length]!]
    return { id: `asset-${index}`, label: { en: `${first} ${second} ${index}` }, tags: { en: [second] } }
  })
  assets.addLocalSource('library')
  for (const asset of library) assets.addAssetToSource('library', asset)
  let searches = 0
  const filter = () => {
    // Reads the counter that search raises, so the ending changes between runs. After the search
    // below it is 1, and "harbour market 1" finds asset 154, among others.
    const word = `harbour market ${searches % 10}`
    return library.filter(({ label }) => label.en.toLowerCase().includes(word)).slice(0, 50)
  }
  // Another text each time: nothing is answered from memory.
  const search = () => assets.findAssets('library', { query: `harbour ${++searches % 1000}`, page: 0, perPage: 50 })
  // One search goes untimed, so that work done only for the first one stays out of the ratio.
  await search()
  const [plain, searched] = await fastest([filter, search], 15)
  return searched / plain
}
