/*
 * Checks that pictures survive being dropped, replaced, saved and opened again. Each test has an
 * empty page of 800 by 600 in an engine of its own. Drops are played with drag events, and the
 * outcome is read back as file names and middles in page units. To judge a saved scene, a second
 * engine loads the string, and its export must equal the first engine's byte for byte.
 */
import { TrelvoEngine } from 'editor-kit'
import { contentFolder, type ResultAsset } from 'editor-kit/module'
import { editByHand } from 'editor-kit/ui'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'

const library = `/${contentFolder}/zv.zelvan.image/content.json`

let engine: TrelvoEngine
let page: number

async function startEngine(): Promise<TrelvoEngine> {
  const started = await TrelvoEngine.init({ baseURL: '/assets/' })
  Object.assign(started.element!.style, { position: 'fixed', inset: '0' })
  document.body.append(started.element!)
  editByHand(started)
  return started
}

beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await startEngine()
  const { block, scene } = engine
  page = block.create('page')
  block.appendChild(scene.create(), page)
  block.setSize(page, 800, 600)
  await scene.zoomToBlock(page)
})
afterEach(() => {
  vi.restoreAllMocks()
  engine.element?.remove()
  engine.dispose()
})

/** Drags an asset to a point of the page. */
async function drop(asset: ResultAsset, x: number, y: number): Promise<void> {
  const [left, top] = engine.block.getScreenSpaceBoundingBoxXYWH([page])
  // Turns page units into the window's CSS pixels, as the zoom level counts device pixels. With a
  // level of 1 on a screen of ratio 2, x = 300 lies 150 pixels right of the page's left edge.
  const zoom = engine.scene.getZoomLevel() / devicePixelRatio
  const dataTransfer = new DataTransfer()
  const place = { clientX: left + x * zoom, clientY: top + y * zoom }
  const drag = (type: string) => new DragEvent(type, { dataTransfer, bubbles: true, cancelable: true, ...place })
  // The start is handed to the action instead of being dispatched, and awaited before the canvas
  // hears of the drag. All events share one DataTransfer, so what the start puts there is still
  // there at the drop.
  await engine.actions.run('asset.drag', { event: drag('dragstart'), asset })
  for (const type of ['dragenter', 'dragover', 'drop']) engine.element!.dispatchEvent(drag(type))
}

const pictures = () =>
  engine.block.findByType('graphic').map((block) => {
    const uri = engine.block.getSourceSet(engine.block.getFill(block), 'fill/image/sourceSet')[0]?.uri
    const { block: blocks } = engine
    const x = blocks.getPositionX(block) + blocks.getWidth(block) / 2
    const y = blocks.getPositionY(block) + blocks.getHeight(block) / 2
    return { name: uri?.split('/').at(-1), middle: [Math.round(x), Math.round(y)] }
  })

async function exported({ block, scene }: TrelvoEngine): Promise<Uint8Array> {
  const picture = await block.export(scene.getPages()[0]!)
  return new Uint8Array(await picture.arrayBuffer())
}

/** What the first page of a saved scene looks like in an engine that has never seen it. */
async function openedAnew(saved: string): Promise<Uint8Array> {
  const other = await startEngine()
  await other.scene.loadFromString(saved)
  const picture = await exported(other)
  // The clean-up after each test knows only the first engine, so this one has to go here.
  other.element!.remove()
  other.dispose()
  return picture
}

/** An address that ends with this window. */
async function paintPicture(color: string): Promise<string> {
  const canvas = new OffscreenCanvas(40, 30)
  const context = canvas.getContext('2d')!
  context.fillStyle = color
  // The lowest 10 of the 30 rows stay transparent, so transparency has to survive the saving as
  // well.
  context.fillRect(0, 0, 40, 20)
  return URL.createObjectURL(await canvas.convertToBlob())
}

async function asData(uri: string): Promise<string> {
  const bytes = new Uint8Array(await (await fetch(uri)).arrayBuffer())
  // Spreads every byte into one call, which suits small pictures like these, since the number of
  // arguments is limited. The type is right because convertToBlob makes PNG unless told otherwise.
  return `data:image/png;base64,${btoa(String.fromCharCode(...bytes))}`
}

test('a dropped picture lands there or takes the place of another, and comes back to the pixel', async () => {
  const { asset, block } = engine
  const source = await asset.addLocalAssetSourceFromJSONURI(library)
  const [dunes, fjord] = (await asset.findAssets(source, { page: 0, perPage: 2 })).assets
  await drop(dunes!, 300, 200)
  await expect.poll(pictures).toEqual([{ name: 'dunes.webp', middle: [300, 200] }])
  const [first] = block.findByType('graphic')
  block.setPosition(first!, 50, 50)
  block.setSize(first!, 200, 300)
  // The frame now spans 50 to 250 across and 50 to 350 down, so 60, 60 hits it. The new picture
  // takes over that frame, whose middle is 150, 200, and not the place of the drop.
  await drop(fjord!, 60, 60)
  await expect.poll(pictures).toEqual([{ name: 'fjord.webp', middle: [150, 200] }])
  await drop(dunes!, 600, 300)
  await expect.poll(pictures).toContainEqual({ name: 'dunes.webp', middle: [600, 300] })

  // A turned crop makes the comparison depend on more than position and size.
  block.setCropRotation(first!, 0.3)
  block.adjustCropToFillFrame(first!, 1)
  const before = await exported(engine)
  expect(await openedAnew(await engine.scene.saveToString())).toEqual(before)
})

test('pictures from this window are kept by whoever saves, once each, and are there in the next one', async () => {
  const { block, scene } = engine
  const addresses = await Promise.all(['tomato', 'gold'].map(paintPicture))
  // Three pictures from two addresses, the first one twice, so that asking once for each address
  // differs from asking once for each picture.
  for (const [index, uri] of [...addresses, addresses[0]!].entries()) {
    await block.addImage(uri, { size: { width: 200, height: 150 }, x: 220 * index, y: 50 })
  }
  const before = await exported(engine)
  const kept = new Map<string, string>()
  const saved = await scene.saveToString({
    allowedResourceSchemes: ['data'],
    async onDisallowedResourceScheme(uri) {
      expect(kept.has(uri)).toBe(false)
      kept.set(uri, await asData(uri))
      return kept.get(uri)!
    },
  })
  expect([...kept.keys()].toSorted()).toEqual(addresses.toSorted())
  // From here on the addresses lead nowhere, so the other engine can draw only what the saved
  // scene carries itself.
  addresses.forEach(URL.revokeObjectURL)
  expect(await openedAnew(saved)).toEqual(before)
})
