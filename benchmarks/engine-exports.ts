/*
 * Draws the same 300 shapes in two ways, as blocks on an engine page and straight onto a drawing
 * surface, and compares the time until each is encoded. Both read one list of shapes, so a change
 * there alters both sides alike. The engine's page is built once before the timing, while the
 * direct way makes its surface anew in each run.
 */
import init, { type CanvasKit } from 'canvaskit-wasm/full'
import { exportPicture, startEngine, type TestEngine } from 'platform/engine-module/testing'
import type { Figure } from 'tools/bench'
import { fastest } from './measuring/least'

const side = 1080
/**
 * The remainders keep each corner below 900 and the size goes from 60 to 170, so no shape reaches
 * past the side of 1080. Shape 11 is an ellipse at 167, 671 with size 170.
 */
const shapes = Array.from({ length: 300 }, (_, index) => ({
  type: index % 2 === 0 ? 'rect' : 'ellipse',
  x: (index * 97) % 900,
  y: (index * 61) % 900,
  size: 60 + (index % 12) * 10,
  color: [(index % 10) / 10, 0.4, 0.8] as const,
}))

/** Pages are exported for every thumbnail and for every file that a person takes home. */
export default async function measure(): Promise<Figure[]> {
  const engine = await startEngine()
  const page = buildPage(engine)
  const kit = await (init as unknown as () => Promise<CanvasKit>)()
  const [direct, exported] = await fastest([() => drawDirectly(kit), () => exportPicture(engine.native, page)], 25)
  return [{ name: 'A page as PNG, to drawing and encoding it directly', ratio: exported / direct, limit: 1.3 }]
}

function buildPage({ run }: TestEngine): number {
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, side, side, undefined, false)
  for (const { type, x, y, size, color } of shapes) {
    const block = run.create('graphic')
    run.setShape(block, run.createShape(type))
    run.setFill(block, run.createFill('color'))
    run.setFillSolidColor(block, ...color, 1)
    run.setSize(block, size, size, undefined, false)
    run.setPositionX(block, x)
    run.setPositionY(block, y)
    // The page holds the blocks in the order of the list, which is also the order in which
    // drawDirectly paints them, so later shapes cover earlier ones on both sides.
    run.appendChild(page, block)
  }
  return page
}

function drawDirectly(kit: CanvasKit): Uint8Array | null {
  const surface = kit.MakeSurface(side, side)!
  const canvas = surface.getCanvas()
  canvas.clear(kit.WHITE)
  const paint = new kit.Paint()
  paint.setAntiAlias(true)
  for (const { type, x, y, size, color } of shapes) {
    const box = kit.XYWHRect(x, y, size, size)
    paint.setColor(kit.Color4f(...color, 1))
    if (type === 'rect') canvas.drawRect(box, paint)
    else canvas.drawOval(box, paint)
  }
  const picture = surface.makeImageSnapshot()
  const bytes = picture.encodeToBytes(kit.ImageFormat.PNG, 100)
  // These objects live in WebAssembly memory, which the garbage collector doesn't free. They go
  // only after the encoding, which still needs the picture.
  for (const thing of [picture, paint, surface]) thing.delete()
  return bytes
}
