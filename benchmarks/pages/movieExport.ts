/*
 * Exports a movie with the engine while counting the frames that the window still shows, and times
 * a bare VideoEncoder on the same pictures for comparison. `exportMovie` leaves its file in
 * `movie`, from which `encodeAlone` takes pictures, codec and bitrate, so it has to run first and
 * with the same number of seconds. `framesAtRest` counts the frames of an idle second in the same
 * way as during an export.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import { ALL_FORMATS, BlobSource, CanvasSink, Input } from 'mediabunny'

const size = { width: 1280, height: 720 }
const frameRate = 30

export interface ExportTimes {
  /** Milliseconds until the file was there. */
  readonly exported: number
  /** That the window has shown in a second meanwhile. */
  readonly frames: number
}

/**
 * Replaced by each export; before the first one it holds no video track for `encodeAlone` to read.
 */
let movie = new Blob()

/** Exports a page with a picture and a text that breathes once in a second. */
export async function exportMovie(seconds: number): Promise<ExportTimes> {
  const engine = await TrelvoEngine.init({ baseURL: './assets/' })
  try {
    const page = await buildPage(engine, seconds)
    // Editors ask before they offer movies.
    await engine.editor.checkCapabilities()
    const start = performance.now()
    const frames = await framesInSecond(async () => {
      movie = await engine.block.exportVideo(page, { framerate: frameRate })
    })
    return { exported: performance.now() - start, frames }
  } finally {
    engine.dispose()
  }
}

async function buildPage({ block, editor, scene }: TrelvoEngine, seconds: number): Promise<number> {
  const page = block.create('page')
  block.appendChild(scene.createVideo(), page)
  block.setWidth(page, size.width)
  block.setHeight(page, size.height)
  block.setDuration(page, seconds)
  const picture = block.create('graphic')
  block.setShape(picture, block.createShape('rect'))
  const fill = block.createFill('image')
  // The picture's bytes go into a buffer of the engine, and the fill refers to them by the
  // buffer's address.
  const address = editor.createBuffer()
  editor.setBufferData(address, 0, await drawPicture())
  block.setString(fill, 'fill/image/imageFileURI', address)
  block.setFill(picture, fill)
  block.setWidth(picture, 800)
  block.setHeight(picture, 600)
  block.setPositionX(picture, 440)
  block.setPositionY(picture, 60)
  const text = block.create('text')
  block.replaceText(text, 'A text beside a picture')
  block.setTextFontSize(text, 60)
  block.setPositionX(text, 60)
  block.setPositionY(text, 60)
  for (const child of [picture, text]) {
    block.appendChild(page, child)
    block.setDuration(child, seconds)
  }
  const loop = block.createAnimation('breathing_loop')
  block.setLoopAnimation(text, loop)
  block.setDuration(loop, 1)
  // Loads everything before `exportMovie` starts its clock, so that the export is timed without
  // it.
  await block.forceLoadResources([page])
  return page
}

async function drawPicture(): Promise<Uint8Array> {
  const canvas = new OffscreenCanvas(800, 600)
  const context = canvas.getContext('2d')!
  // The factors scatter the rectangles without chance, so every run gets the same picture: index 9
  // lies at x 73 (873 % 800) and y 513, with hue 333.
  for (let index = 0; index < 900; index++) {
    context.fillStyle = `hsl(${(index * 37) % 360}, 60%, 50%)`
    context.fillRect((index * 97) % 800, (index * 57) % 600, 50, 40)
  }
  return new Uint8Array(await (await canvas.convertToBlob()).arrayBuffer())
}

export const framesAtRest = () => framesInSecond(() => new Promise((resolve) => setTimeout(resolve, 1000)))

async function framesInSecond(work: () => Promise<void>): Promise<number> {
  let frames = 0
  // Every callback asks for the next, so `request` must follow the newest id, or the cancelling
  // below would miss it.
  let request = requestAnimationFrame(function count() {
    frames++
    request = requestAnimationFrame(count)
  })
  const start = performance.now()
  await work()
  cancelAnimationFrame(request)
  // Scaled to a second by the time that really passed: 45 frames in 1,500 ms give 30.
  return (frames * 1000) / (performance.now() - start)
}

/**
 * Milliseconds that the encoder takes for the frames of that movie, each on a canvas. They are its first second again and again:
 * that is what it consists of.
 */
export async function encodeAlone(seconds: number): Promise<number> {
  const track = (await new Input({ source: new BlobSource(movie), formats: ALL_FORMATS }).getPrimaryVideoTrack())!
  const pictures: (HTMLCanvasElement | OffscreenCanvas)[] = []
  for await (const { canvas } of new CanvasSink(track).canvases(0, 1)) pictures.push(canvas)
  const encoder = new VideoEncoder({ output: () => {}, error: reportError })
  const { codec } = (await track.getDecoderConfig())!
  // The average bitrate of the exported file, so that both encoders aim at the same size:
  // 5,000,000 bytes over 10 seconds give 4,000,000 bits a second.
  encoder.configure({ codec, ...size, framerate: frameRate, bitrate: (movie.size * 8) / seconds })
  const start = performance.now()
  for (let index = 0; index < seconds * frameRate; index++) {
    // Timestamps are in microseconds: frame 45 at 30 a second stands at 1,500,000. The pictures
    // start over when they run out.
    const frame = new VideoFrame(pictures[index % pictures.length]!, { timestamp: (index * 1e6) / frameRate })
    encoder.encode(frame, { keyFrame: index % 150 === 0 })
    // The encoder holds a clone of its own, so this one can give its memory back at once.
    frame.close()
    // Keeps the queue short, so that frames do not pile up in memory faster than they are encoded.
    while (encoder.encodeQueueSize > 10)
      await new Promise((resolve) => encoder.addEventListener('dequeue', resolve, { once: true }))
  }
  // Resolves only when all queued frames are encoded; without it the time would leave out the last
  // ones.
  await encoder.flush()
  encoder.close()
  return performance.now() - start
}
