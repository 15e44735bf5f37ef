/*
 * Fills 50 pages with four photographs each, zooms to five of the pages in turn and compares the
 * pixels held decoded with those that the visible pictures cover on the screen. `watch` samples
 * this ratio frame by frame into `most`, which outlasts the moves from page to page and is the
 * result.
 */
import { TrelvoEngine } from 'editor-kit'
import { decodedPixels } from 'platform/engine-module'

const pages = 50
const perPage = 4

/**
 * Scrolls through pages full of photographs. Gives the most pixels that were held decoded at any time, to those that were seen
 * just then.
 */
export async function mostHeldPixels(): Promise<number> {
  const engine = await TrelvoEngine.init({ baseURL: 'assets/' })
  Object.assign(engine.element!.style, { position: 'fixed', inset: '0' })
  document.body.append(engine.element!)
  const { block, scene } = engine
  const photograph = await takePhotograph()
  const stack = scene.create('VerticalStack')
  const pictures: number[] = []
  const all = Array.from({ length: pages }, () => {
    const page = block.create('page')
    block.appendChild(stack, page)
    block.setSize(page, 820, 620)
    for (let index = 0; index < perPage; index++) {
      const picture = block.create('graphic')
      block.setShape(picture, block.createShape('rect'))
      block.setFill(picture, block.createFill('image'))
      // One blob serves all pictures, but each gets an address of its own, so no two fills share
      // one.
      block.setString(block.getFill(picture), 'fill/image/imageFileURI', URL.createObjectURL(photograph))
      block.setSize(picture, 400, 300)
      // Two by two with a margin of 5 and a gap of 10: index 3 lies at 415, 315 and ends at 815,
      // 615 on a page of 820 by 620.
      block.setPosition(picture, index % 2 === 0 ? 5 : 415, index < 2 ? 5 : 315)
      block.appendChild(page, picture)
      pictures.push(picture)
    }
    return page
  })

  const seenPixels = () => {
    const sizes = pictures.map((picture) => {
      const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH([picture])
      const isSeen = x < innerWidth && y < innerHeight && x + width > 0 && y + height > 0
      // A picture counts whole as soon as a part of it is in the window. At a device pixel ratio
      // of 2, one of 400 by 300 counts 480,000 pixels.
      return isSeen ? width * height * devicePixelRatio ** 2 : 0
    })
    return sizes.reduce((sum, size) => sum + size, 0)
  }
  let most = 0
  const watch = async (isDone: () => boolean) => {
    do {
      await new Promise(requestAnimationFrame)
      most = Math.max(most, decodedPixels() / seenPixels())
    } while (!isDone())
  }
  for (const page of [all[0]!, all[1]!, all[2]!, all[25]!, all[49]!]) {
    await scene.zoomToBlock(page, { padding: 20 })
    const start = performance.now()
    // Samples until the decoded pixels reach 95% of the seen ones, or for 30 seconds at the
    // longest. The next call adds exactly one more frame, as the loop samples before it asks.
    await watch(() => decodedPixels() >= 0.95 * seenPixels() || performance.now() - start > 30_000)
    await watch(() => true)
  }
  return most
}

/** 12 megapixels. */
async function takePhotograph(): Promise<Blob> {
  const canvas = new OffscreenCanvas(4000, 3000)
  const context = canvas.getContext('2d')!
  const light = context.createLinearGradient(0, 0, 4000, 3000)
  light.addColorStop(0, 'orange')
  light.addColorStop(1, 'navy')
  context.fillStyle = light
  context.fillRect(0, 0, 4000, 3000)
  return canvas.convertToBlob({ type: 'image/jpeg' })
}
