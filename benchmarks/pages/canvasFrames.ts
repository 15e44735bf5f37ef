/*
 * Times frames of a scene with a thousand shapes, drawn once by the engine and once by plain
 * CanvasKit calls, each on a canvas of its own. Both take shapes, colours and places from the same
 * helpers, so that their times can be compared. `measureFrames` first takes the unevenness of a
 * continuous movement, then the least time of each kind of frame in turns, and last the full frame
 * again with effects added. Drawn frames end by reading a pixel back, which brings the graphics
 * work into the time.
 */
import CanvasKitInit, { type CanvasKit, type Paint, type Path } from 'canvaskit-wasm/full'
import { engineFiles, type NativeEngine } from 'editor-kit/module'
import { createEngineModule } from 'platform/engine-module'

const blocks = 1000
const columns = 40
const spacing = 25
const viewSize = { width: 1280, height: 800 }
/** The engine's files, by the names it asks for them. */
const moduleFiles: Readonly<Record<string, string>> = {
  'trelvo.wasm': engineFiles.program,
  'trelvo.data': engineFiles.data,
}
/**
 * 1000 blocks in 40 columns make 25 rows, so the scene is 1000 wide and 625 high.
 */
const inScene = { width: columns * spacing, height: (blocks / columns) * spacing }

export interface FrameTimes {
  readonly full: number
  readonly direct: number
  readonly unchanged: number
  readonly drag: number
  readonly scrolled: number
  /** A full one with shadows and effects. */
  readonly adorned: number
  /** The 95th percentile, to the median. */
  readonly moving: number
}

/** Milliseconds of frames until the last pixel is there. */
export async function measureFrames(): Promise<FrameTimes> {
  const engine = await startEngine()
  const direct = await startDirectly()
  const { native, scene, camera, shapes } = engine
  // Each kind of frame needs a swing of its own. Four of them ask once per round, so a shared one
  // would give each the same value in every round, and nothing would move any more.
  const [zoomed, beside, dragged, scrolled] = [swing(), swing(), swing(), swing()]
  // The order of these keys is the order within a round. `unchanged` has to come after an engine
  // frame that was drawn to its end, with no change to the engine's scene in between; `direct`
  // draws on the other canvas and doesn't disturb that.
  const frames = {
    full() {
      // Nothing that was drawn is of use at another zoom.
      native.setZoomLevel(scene, 1 - zoomed() / 1000)
      engine.frame()
    },
    scrolled() {
      native.setPositionX(camera, inScene.width / 2 + 40 * scrolled()).delete()
      engine.frame()
    },
    direct: () => direct.frame(beside()),
    // Nothing is drawn that it would have to wait for.
    unchanged: engine.update,
    drag() {
      // Shape 420 sits in column 20, at 20 * 25 = 500, so it moves between its own place and 50 to
      // the right.
      native.setPositionX(shapes[420]!, 500 + 50 * dragged()).delete()
      engine.frame()
    },
  }
  const move = async () => {
    const frames: number[] = []
    for (let index = 0; index < 60; index++) {
      native.setZoomLevel(scene, 0.8 + 0.4 * Math.abs(Math.sin(index / 9)))
      native.setPositionX(camera, inScene.width / 2 + 40 * Math.sin(index / 5)).delete()
      frames.push(await time(engine.frame))
    }
    frames.sort((a, b) => a - b)
    // Of 60 sorted times this divides the one at index 57 by the one at index 30. The number of
    // frames has to be even, or the second index would not be whole.
    return frames[Math.floor(frames.length * 0.95)]! / frames[frames.length / 2]!
  }
  // Whatever else the machine does can only make it worse.
  const moving = Math.min(await move(), await move(), await move())
  const plain = await inTurns(frames, 15)
  // Every tenth shape, 100 in all. It has to follow the plain measurements, because the effects
  // are not taken off again.
  for (let index = 0; index < blocks; index += 10) adorn(native, shapes[index]!)
  engine.frame()
  const { full: adorned } = await inTurns({ full: frames.full }, 15)
  return { ...plain, adorned, moving }
}

/** 1 and 0 in turns. */
function swing(): () => number {
  let value = 0
  return () => {
    value = 1 - value
    return value
  }
}

function adorn(native: NativeEngine, block: number): void {
  native.setDropShadowEnabled(block, true).delete()
  native.appendEffect(block, native.createEffect('half_tone').value()).delete()
}

/** The least time of each, taken in turns: what else the machine does hits all of them alike. */
async function inTurns<Name extends string>(
  frames: Readonly<Record<Name, () => void>>,
  rounds: number,
): Promise<Record<Name, number>> {
  const names = Object.keys(frames) as Name[]
  const best = Object.fromEntries(names.map((name) => [name, Number.POSITIVE_INFINITY])) as Record<Name, number>
  for (let round = 0; round < rounds; round++)
    for (const name of names) best[name] = Math.min(best[name], await time(frames[name]))
  return best
}

/**
 * Waits for the start of a browser frame, then times the call alone. `frame` has to do its work
 * synchronously: a promise from it would not be awaited.
 */
async function time(frame: () => void): Promise<number> {
  await new Promise(requestAnimationFrame)
  const start = performance.now()
  frame()
  return performance.now() - start
}

const newCanvas = (): HTMLCanvasElement =>
  document.body.appendChild(Object.assign(document.createElement('canvas'), viewSize))

/** Reading a pixel waits for all that has been drawn. */
function finish(canvas: HTMLCanvasElement): void {
  // A canvas keeps its first context, so this gives the one that the engine or CanvasKit draws
  // with, not a new one.
  const graphics = canvas.getContext('webgl2')!
  graphics.readPixels(0, 0, 1, 1, graphics.RGBA, graphics.UNSIGNED_BYTE, new Uint8Array(4))
}

async function startEngine() {
  const canvas = newCanvas()
  const module = await createEngineModule({
    locateFile: (name) => moduleFiles[name]!,
    print: () => {},
    printErr: () => {},
    wasmMemory: new WebAssembly.Memory({ initial: 16, maximum: 1024 }),
    wasmMemoryMaximumBytes: 1024 * 65_536,
    wasmImports: {},
  })
  // The canvas is registered under this name before `createEngine` is given the name.
  module.renderTargets.set('!canvas', canvas)
  const native = module.createEngine('!canvas', 'none').value() as NativeEngine
  const scene = native.createScene('Free').value()
  const page = native.create('page').value()
  native.setSize(page, inScene.width, inScene.height, undefined, false).delete()
  native.appendChild(scene, page).delete()
  const shapes = Array.from({ length: blocks }, (_, index) => addShape(native, page, index))
  const camera = native.findByType('camera').value().get(0)!
  for (const [side, pixels] of Object.entries(viewSize))
    native.setFloat(camera, `camera/resolution/${side}`, pixels).delete()
  native.setPositionX(camera, inScene.width / 2).delete()
  native.setPositionY(camera, inScene.height / 2).delete()
  const internal = native.getInternalAPI()
  const update = () => {
    internal.ozmExecute('ozm/render', undefined, (result) => result.delete()).delete()
    native.update()
  }
  const frame = () => {
    update()
    finish(canvas)
  }
  frame()
  return { native, scene, camera, shapes, update, frame }
}

const kinds = ['rect', 'ellipse', 'star', 'polygon'] as const
/**
 * The three remainders together repeat only after 7 * 11 * 13 = 1001 steps, so no two of the 1000
 * blocks share a colour.
 */
const colorOf = (index: number) => [(index % 7) / 7, (index % 11) / 11, (index % 13) / 13, 1] as const
const placeOf = (index: number) => ({ x: (index % columns) * spacing, y: Math.floor(index / columns) * spacing })

/** Rectangles, ellipses, stars and polygons; every third one has a gradient, every fifth one a stroke. */
function addShape(native: NativeEngine, page: number, index: number): number {
  const block = native.create('graphic').value()
  const { x, y } = placeOf(index)
  native.setShape(block, native.createShape(kinds[index % 4]!).value()).delete()
  const fill = native.createFill(index % 3 === 0 ? 'gradient/linear' : 'color').value()
  native.setFill(block, fill).delete()
  if (index % 3 !== 0) native.setColorRGBA(fill, 'fill/color/value', ...colorOf(index)).delete()
  native.setStrokeEnabled(block, index % 5 === 0).delete()
  native.setStrokeWidth(block, 1).delete()
  native.setSize(block, 20, 20, undefined, false).delete()
  native.setPositionX(block, x).delete()
  native.setPositionY(block, y).delete()
  native.appendChild(page, block).delete()
  return block
}

/** The same picture without an engine: everything is made beforehand, and a frame is nothing but the calls that draw. */
async function startDirectly() {
  const canvas = newCanvas()
  const kit = await CanvasKitInit({ locateFile: () => moduleFiles['trelvo.wasm']! })
  const surface = kit.MakeWebGLCanvasSurface(canvas)!
  const drawing = surface.getCanvas()
  const stroke = new kit.Paint()
  stroke.setAntiAlias(true)
  stroke.setStyle(kit.PaintStyle.Stroke)
  stroke.setStrokeWidth(1)
  const shapes = Array.from({ length: blocks }, (_, index) => ({
    ...placeOf(index),
    path: pathOf(kit, kinds[index % 4]!),
    fill: fillOf(kit, index),
    isStroked: index % 5 === 0,
  }))
  const ground = new kit.Paint()
  ground.setColor(kit.WHITE)
  return {
    frame(aside: number) {
      drawing.clear(kit.TRANSPARENT)
      drawing.save()
      // Centres the scene as the engine's camera does: (1280 - 1000) / 2 = 140 from the left and
      // (800 - 625) / 2 = 87.5 from the top, with `aside` adding 0 or 1. The surrounding `save`
      // and `restore` keep these shifts from adding up over the frames.
      drawing.translate((viewSize.width - inScene.width) / 2 + aside, (viewSize.height - inScene.height) / 2)
      drawing.drawRect(kit.XYWHRect(0, 0, inScene.width, inScene.height), ground)
      for (const { x, y, path, fill, isStroked } of shapes) {
        drawing.save()
        drawing.translate(x, y)
        drawing.drawPath(path, fill)
        if (isStroked) drawing.drawPath(path, stroke)
        drawing.restore()
      }
      drawing.restore()
      // Hands the collected drawing calls to WebGL. Without it, `finish` could read its pixel
      // before they were even issued.
      surface.flush()
      finish(canvas)
    },
  }
}

function fillOf(kit: CanvasKit, index: number): Paint {
  const paint = new kit.Paint()
  paint.setAntiAlias(true)
  paint.setShader(
    index % 3 === 0
      ? kit.Shader.MakeLinearGradient([10, 0], [10, 20], [kit.WHITE, kit.BLACK], [0, 1], kit.TileMode.Clamp)
      : kit.Shader.MakeColor(kit.Color4f(...colorOf(index)), kit.ColorSpace.SRGB),
  )
  return paint
}

function pathOf(kit: CanvasKit, kind: (typeof kinds)[number]): Path {
  const path = new kit.PathBuilder()
  // `detachAndDelete` gives the finished path and frees the builder, so each way out of this
  // function ends with it.
  if (kind === 'rect') return path.addRect(kit.LTRBRect(0, 0, 20, 20)).detachAndDelete()
  if (kind === 'ellipse') return path.addOval(kit.LTRBRect(0, 0, 20, 20)).detachAndDelete()
  const corners = kind === 'star' ? 10 : 5
  const points = Array.from({ length: corners }, (_, index) => {
    // Starts a quarter turn back, so that the first corner is at the top, at (10, 0). A star's odd
    // corners reach only 5 from the centre: its second one lies at -54 degrees, about (12.9, 6).
    const angle = (index / corners) * 2 * Math.PI - Math.PI / 2
    const reach = kind === 'star' && index % 2 === 1 ? 5 : 10
    return [10 + reach * Math.cos(angle), 10 + reach * Math.sin(angle)]
  })
  return path.addPolygon(points.flat(), true).detachAndDelete()
}
