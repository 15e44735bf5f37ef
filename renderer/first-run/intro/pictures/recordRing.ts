import { readFile, writeFile } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import { seededRandom } from 'basics/numbers'
import CanvasKitInit from 'canvaskit-wasm/bin/full/canvaskit.js'
import { simulatePens } from '../pens/simulatePens'
import { packSegments } from '../strokes/packSegments'

// Records where the streamers of the chosen ring fly: npm run script -- renderer/first-run/intro/pictures/recordRing.ts
// A drawing is packed for its way into the ring as the renderer does it. Another `chosenRun` gives another ring.
// The formatter then breaks the file's lines.

const chosenRun = 1
const streamers = 2570

const canvasKit = await CanvasKitInit()
const image = canvasKit.MakeImageFromEncoded(await readFile(new URL('./koi.jpg', import.meta.url)))
if (!image) throw new Error('The picture can’t be read.')
const [width, height] = [image.width(), image.height()]
const { RGBA_8888 } = canvasKit.ColorType
const format = { width, height, colorType: RGBA_8888, alphaType: canvasKit.AlphaType.Unpremul }
const pixels = image.readPixels(0, 0, { ...format, colorSpace: canvasKit.ColorSpace.SRGB }) as Uint8Array

const pens = simulatePens(new Uint8ClampedArray(pixels), width, height, 1, false, seededRandom(chosenRun))
while (!pens.done) pens.advance(1000)
const ring = packSegments(pens.ink, undefined, seededRandom(chosenRun))
if (ring.lanes.length < streamers) throw new Error(`The drawing has only ${ring.lanes.length} streamers.`)

const written = (values: readonly number[]) => values.slice(0, streamers).map((value) => Number(value.toFixed(5)))
const record = JSON.stringify({ lanes: written(ring.lanes), phases: written(ring.phases) })
await writeFile(fileURLToPath(new URL('./ringLanes.json', import.meta.url)), `${record}\n`)
