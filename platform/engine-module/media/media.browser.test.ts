/*
 * Plays and exports real pages in a browser and checks the results. `openPage` builds a small red
 * page with sample clips on a track, and `read` opens an exported movie so that a test can ask for
 * its colors and loudness at a time. Colors are compared in coarse steps, which leaves room for
 * lossy compression. The engines gather in a shared list and are disposed after each test.
 */
import { TrelvoEngine } from 'editor-kit/engine'
import {
  ALL_FORMATS,
  AudioSampleSink,
  BlobSource,
  BufferSource,
  CanvasSink,
  EncodedPacketSink,
  Input,
} from 'mediabunny'
import { afterEach, expect, test, vi } from 'vitest'

const engines: TrelvoEngine[] = []
afterEach(() => {
  // `splice` empties the list as it hands over the engines, so none is disposed a second time
  // after the next test.
  for (const engine of engines.splice(0)) engine.dispose()
  vi.restoreAllMocks()
})

/** Two seconds each: a blue one that hums, and one that is green on its left and clear on its right. */
const samples = {
  blue: new URL('./samples/tone.webm', import.meta.url).href,
  halfClear: new URL('./samples/half.webm', import.meta.url).href,
}

/** A red page with the clips one after the other. */
async function openPage(...clips: readonly (keyof typeof samples)[]) {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const engine = await TrelvoEngine.init({ baseURL: '/assets/' })
  engines.push(engine)
  const { block, editor, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.createVideo(), page)
  block.setWidth(page, 64)
  block.setHeight(page, 36)
  block.setColor(block.getFill(page), 'fill/color/value', { r: 1, g: 0, b: 0, a: 1 })
  const track = block.create('track')
  block.appendChild(page, track)
  // Only clips let the track decide how long the page is. Tests that open an empty page set its
  // duration themselves.
  if (clips.length > 0) block.setPageDurationSource(page, track)
  const added = clips.map((clip) => {
    const graphic = block.create('graphic')
    block.setShape(graphic, block.createShape('rect'))
    const fill = block.createFill('video')
    block.setString(fill, 'fill/video/fileURI', samples[clip])
    block.setFill(graphic, fill)
    block.appendChild(track, graphic)
    block.setWidth(graphic, 64)
    block.setHeight(graphic, 36)
    block.setDuration(graphic, 2)
    return graphic
  })
  return { block, editor, page, clips: added }
}

async function read(movie: Blob) {
  const input = new Input({ source: new BlobSource(movie), formats: ALL_FORMATS })
  const pictures = new CanvasSink((await input.getPrimaryVideoTrack())!)
  return {
    duration: await input.computeDuration(),
    /** The nearest plain colors a quarter and three quarters along the picture. */
    async colorsAt(time: number) {
      const { canvas } = (await pictures.getCanvas(time))!
      const context = canvas.getContext('2d') as CanvasRenderingContext2D
      return [0.25, 0.75].map((x) => {
        const [red, green, blue] = context.getImageData(canvas.width * x, canvas.height / 2, 1, 1).data
        // Each channel becomes 0, 1 or 2: values below 64 give 0, and those from 192 on give 2. A
        // blue of 250 with a little red of 12 still reads '0,0,2'.
        return [red, green, blue].map((value) => Math.round(value! / 128)).join()
      })
    },
    async loudnessAt(time: number) {
      const sounds = (await input.getPrimaryAudioTrack())!
      const sample = (await new AudioSampleSink(sounds).getSample(time))!
      const values = new Float32Array(sample.numberOfFrames)
      // Plane 0 is the first channel, so the others are not listened to.
      sample.copyTo(values, { format: 'f32-planar', planeIndex: 0 })
      // A sample holds on to its data until it is closed; the values were copied out before.
      sample.close()
      return Math.max(...values)
    },
  }
}

test('a page plays on, goes where it is sent, and begins anew when it loops', async () => {
  const { block, page } = await openPage('blue')
  await block.forceLoadResources([page])
  block.setPlaybackTime(page, 1.5)
  expect(block.getPlaybackTime(page)).toBe(1.5)
  block.setLooping(page, true)
  block.setPlaying(page, true)
  // Going past 1.6 shows that the page plays on from 1.5. It can only fall below 1 afterwards by
  // beginning anew.
  await vi.waitFor(() => expect(block.getPlaybackTime(page)).toBeGreaterThan(1.6))
  await vi.waitFor(() => expect(block.getPlaybackTime(page)).toBeLessThan(1))
  expect(block.isPlaying(page)).toBe(true)
  block.setLooping(page, false)
  // With looping off, the page has to stop by itself when it reaches its end.
  await vi.waitFor(() => expect(block.isPlaying(page)).toBe(false))
})

/** The file with all that its tracks hold from a time on made unreadable. */
async function damaged(address: string, from: number): Promise<Uint8Array> {
  const bytes = new Uint8Array(await (await fetch(address)).arrayBuffer())
  const input = new Input({ source: new BufferSource(bytes), formats: ALL_FORMATS })
  // This relies on the packets being views into `bytes`, so that filling them changes the file in
  // place. Sizes and positions stay the same, so the container can still be read and only the
  // decoding fails.
  for (const track of await input.getTracks())
    for await (const { data, timestamp } of new EncodedPacketSink(track).packets())
      if (timestamp >= from) data.fill(0x55)
  return bytes
}

test('a damaged clip holds up neither its page nor its thumbnails', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { block, editor, page, clips } = await openPage('blue')
  const address = editor.createBuffer()
  // The first second of the clip stays intact and the second one cannot be decoded.
  editor.setBufferData(address, 0, await damaged(samples.blue, 1))
  const fill = block.getFill(clips[0]!)
  block.setString(fill, 'fill/video/fileURI', address)
  await block.forceLoadAVResource(fill)
  const frames: number[] = []
  block.generateVideoThumbnailSequence(fill, 20, 0, 2, 4, (index) => void frames.push(index))
  // The four thumbnails are spread over both seconds, so those from the damaged part must be
  // delivered as well, and in order.
  await vi.waitFor(() => expect(frames).toEqual([0, 1, 2, 3]))
  block.setPlaying(page, true)
  // 2 is the end of the page, so the playback time has passed through the whole damaged second.
  await vi.waitFor(() => expect(block.getPlaybackTime(page)).toBe(2))
  // The damage must not turn the fill into a failed one either.
  expect(block.getState(fill).type).toBe('Ready')
})

test('a movie has the length, the pictures and the sound of its page, which shows through what is clear', async () => {
  const { block, page, clips } = await openPage('blue', 'halfClear')
  block.setTransition(clips[0]!, block.createTransition('push'))
  const seen: number[] = []
  const movie = await read(
    await block.exportVideo(page, { framerate: 10, onProgress: (_, encoded) => void seen.push(encoded) }),
  )
  // The page itself is asked for the length, so the test need not know how the transition changes
  // it. The later checks count back from the end of the movie for the same reason.
  expect(movie.duration).toBeCloseTo(block.getDuration(page), 1)
  expect(await movie.colorsAt(0.5)).toEqual(['0,0,2', '0,0,2'])
  // The second clip is green on the left; on the right it is clear, and the red of the page shows.
  expect(await movie.colorsAt(movie.duration - 0.2)).toEqual(['0,2,0', '2,0,0'])
  expect(await movie.loudnessAt(0.5)).toBeGreaterThan(0.05)
  expect(await movie.loudnessAt(movie.duration - 0.2)).toBeLessThan(0.01)
  // At 10 frames a second, the last report must count every frame of the movie as encoded.
  expect(seen.at(-1)).toBe(Math.round(movie.duration * 10))
})

test('what has gone or moved on leaves nothing behind in a movie', async () => {
  const { block, page } = await openPage()
  block.setDuration(page, 3)
  // Two blue shapes, each 32 wide, cover the left and the right half of the page, which is 64
  // wide.
  const [still, sliding] = [0, 32].map((x) => {
    const shape = block.create('graphic')
    block.setShape(shape, block.createShape('rect'))
    block.setFill(shape, block.createFill('color'))
    block.setColor(block.getFill(shape), 'fill/color/value', { r: 0, g: 0, b: 1, a: 1 })
    block.appendChild(page, shape)
    block.setWidth(shape, 32)
    block.setHeight(shape, 36)
    block.setPositionX(shape, x)
    return shape
  })
  // The left shape goes after 1 s and the right one after 2 s, sliding out at its end. So 0.5 sees
  // both, 1.2 only the right one, and 2.5 nothing but the red page.
  block.setDuration(still!, 1)
  block.setDuration(sliding!, 2)
  const slide = block.createAnimation('slide')
  block.setOutAnimation(sliding!, slide)
  block.setDuration(slide, 0.5)
  const movie = await read(await block.exportVideo(page, { framerate: 10 }))
  expect(await movie.colorsAt(0.5)).toEqual(['0,0,2', '0,0,2'])
  expect(await movie.colorsAt(1.2)).toEqual(['2,0,0', '0,0,2'])
  expect(await movie.colorsAt(2.5)).toEqual(['2,0,0', '2,0,0'])
})

test('what moves by keyframes does so in a movie, and leaves nothing behind', async () => {
  const { block, page } = await openPage()
  block.setDuration(page, 2)
  const shape = block.create('graphic')
  block.setShape(shape, block.createShape('rect'))
  block.setFill(shape, block.createFill('color'))
  block.appendChild(page, shape)
  block.setSize(shape, 32, 36)
  // Holds a value until the next keyframe instead of blending towards it. The shape thus jumps
  // from 0 to 32 at 0.7 s, and from blue to green at 1.3 s.
  const jump = { type: 'Hold' } as const
  const [blue, green] = [
    { r: 0, g: 0, b: 1, a: 1 },
    { r: 0, g: 1, b: 0, a: 1 },
  ]
  block.setKeyframes(shape, 'position/x', [
    { time: 0, value: { type: 'Float', value: 0 }, easing: jump },
    { time: 0.7, value: { type: 'Float', value: 32 } },
  ])
  block.setKeyframes(shape, 'fill/solid/color', [
    { time: 0, value: { type: 'Color', value: blue }, easing: jump },
    { time: 1.3, value: { type: 'Color', value: green } },
  ])
  const movie = await read(await block.exportVideo(page, { framerate: 10 }))
  // One time lies in each stretch between the jumps: blue on the left, blue on the right, green on
  // the right. Red on the left after the first jump proves that the old place was painted over.
  expect(await Promise.all([0.3, 1, 1.7].map((time) => movie.colorsAt(time)))).toEqual([
    ['0,0,2', '2,0,0'],
    ['2,0,0', '0,0,2'],
    ['2,0,0', '0,2,0'],
  ])
})

test('a clip alone comes in and goes as on its page, and a page that is left out of other exports is heard in its own', async () => {
  const { block, page, clips } = await openPage('blue')
  const [clip = 0] = clips
  const slide = block.createAnimation('slide')
  block.setInAnimation(clip, slide)
  block.setDuration(slide, 1)
  block.setIncludedInExport(page, false)
  const alone = await read(await block.exportVideo(clip, { framerate: 10 }))
  // After 0.1 s of a slide that takes 1 s, the clip cannot fill the picture yet; at 1.5 s it has
  // arrived.
  expect(await alone.colorsAt(0.1)).not.toEqual(['0,0,2', '0,0,2'])
  expect(await alone.colorsAt(1.5)).toEqual(['0,0,2', '0,0,2'])
  // The page is still excluded from exports here, yet its own movie must have sound.
  const whole = await read(await block.exportVideo(page, { framerate: 10 }))
  expect(await whole.loudnessAt(0.5)).toBeGreaterThan(0.05)
})

test('an export that is called off says so, and leaves no worker', async () => {
  const { block, page } = await openPage('blue')
  // The test has no hold on the worker, so it watches `terminate` on the prototype, which catches
  // the call on any instance. The spy still carries out the real call.
  const ended = vi.spyOn(Worker.prototype, 'terminate')
  const caller = new AbortController()
  // Calls the export off at its first report, when the work is already under way.
  const onProgress = () => caller.abort()
  await expect(block.exportVideo(page, { abortSignal: caller.signal, onProgress })).rejects.toMatchObject({
    message: 'AbortSignal received',
  })
  // Exactly one call is expected, and it must have come by the time the export is rejected, before
  // the engine is disposed.
  expect(ended).toHaveBeenCalledOnce()
})
