/*
 * Runs the codec entries against the browser's own encoders and decoders, with a fake module in
 * place of the engine. Calls go in by handles and by addresses in the module's memory; what comes
 * of them arrives through the callbacks that setUp installs, which fill shared lists of chunks,
 * reports and shown frames. encodeVideo makes chunks that video tests feed to startDecoder, whose
 * textures are then sampled in the middle. Codecs answer in their own time, so the tests poll
 * those lists and the flushing flags.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { fakeModule } from '../testing/fakeModule'
import { audioDecoderEntries } from './decoding/audioDecoderEntries'
import { videoDecoderEntries } from './decoding/videoDecoderEntries'
import { writeSamples } from './decoding/writeSamples'
import { audioEncoderEntries } from './encoding/audioEncoderEntries'
import { videoEncoderEntries } from './encoding/videoEncoderEntries'

const width = 64
const height = 48
const vp9 = 'vp09.00.10.08'

interface Chunk {
  readonly bytes: Uint8Array<ArrayBuffer>
}

/** An engine module that draws on a canvas, keeps encoded chunks and owns textures. */
function setUp() {
  const fake = fakeModule(1 << 22)
  const canvas = new OffscreenCanvas(width, height)
  const screen = new OffscreenCanvas(width, height)
  const graphics = screen.getContext('webgl2')!
  const chunks: Chunk[] = []
  const reports: string[] = []
  // The bytes are copied out, as the module's memory may be used for something else once the
  // callback has returned.
  const keep = (_: number, address: number, length: number) => {
    chunks.push({ bytes: fake.module.bytes.slice(address, address + length) })
  }
  // Only a text is kept beside the name, so a callback that passes anything else is listed by its
  // bare name, such as "finalized".
  const report = (name: string) => (_: number, message?: unknown) =>
    void reports.push(typeof message === 'string' ? `${name}: ${message}` : name)
  const shown: { timestamp: number; dropped: boolean }[] = []
  // Added to the fake module itself, so that the link made with it finds the graphics, the canvas
  // and the callbacks there.
  Object.assign(fake.module, {
    graphics,
    textures: new Map<number, WebGLTexture>(),
    renderTargets: new Map([['!canvas', canvas]]),
    ozm_codec_onOutputEncodedVideoChunk: keep,
    ozm_codec_onOutputEncodedAudioChunk: keep,
    ozm_codec_onAudioEncoderConfig: () => {},
    ozm_codec_onVideoEncoderConfigured: report('configured'),
    ozm_codec_onFinalizedVideoEncoding: report('finalized'),
    ozm_codec_onFinalizedAudioEncoding: report('finalized'),
    ozm_codec_onVideoEncoderFailed: report('failed'),
    ozm_codec_onAudioEncoderFailed: report('failed'),
    ozm_codec_onAudioEncoderRejected: report('rejected'),
    ozm_codec_onOutputDecodedVideoFrame: (_: number, __: number, dropped: boolean, timestamp: number) =>
      void shown.push({ timestamp, dropped }),
  })
  // A result is two words of four bytes, hence the division: a code, then the address of a text,
  // which is 0 when there is nothing to say.
  const result = (address: number) => {
    const [code, text] = fake.module.words.subarray(address / 4)
    return { code, text: text ? fake.module.readText(text) : '' }
  }
  return { ...fake, canvas, graphics, chunks, reports, shown, result }
}

type Setting = ReturnType<typeof setUp>

/**
 * Encodes one frame for each colour and hands over the chunks. It leaves both shared lists empty,
 * so that it can run twice on one setting: a "configured" left from the first run would end the
 * second run's wait too early.
 */
async function encodeVideo(setting: Setting, colors: readonly string[]) {
  const { canvas, chunks, reports, text, result, link } = setting
  const entries = videoEncoderEntries(link)
  const { code: handle } = result(entries.importCreateVideoEncoder(...text(vp9), width, height, 30, 0, 9))
  await vi.waitFor(() => expect(reports).toContain('configured'))
  const context = canvas.getContext('2d')!
  for (const color of colors) {
    context.fillStyle = color
    context.fillRect(0, 0, width, height)
    // The next turn paints over the canvas without waiting, so this call has to take the picture
    // before it returns.
    entries.importEncodeVideoFrame(handle!)
  }
  void entries.importFlushVideoEncoder(handle!, 9)
  await vi.waitFor(() => expect(reports).toContain('finalized'))
  entries.importCloseVideoEncoder(handle!)
  reports.length = 0
  return chunks.splice(0)
}

/** Decodes into a ring of its own and answers a reader of the textures. */
function startDecoder({ link, module, graphics, text, result }: Setting, ringLength: number, codec = vp9) {
  const entries = videoDecoderEntries(link)
  const { code } = result(entries.importCreateVideoDecoder(...text(codec), width, height, 0, 0, 0, 9))
  const handle = code!
  const textures = (module as unknown as { textures: Map<number, WebGLTexture> }).textures
  // Room for the ring's texture names, one word of four bytes each, which is how the module hands
  // over a list.
  const names = module._malloc(ringLength * 4)
  for (let name = 1; name <= ringLength; name++) {
    textures.set(name, graphics.createTexture())
    // Names count from 1 and slots from 0: name 1 goes into the first word and is slot 0, which is
    // why colorIn looks up slot + 1.
    module.words[names / 4 + name - 1] = name
  }
  // The textures are as large as the video, so a picture fills them without bands.
  entries.importSetVideoTextures(handle, names, ringLength, width, height)
  // WebGL can't read a texture directly; it is attached to a framebuffer, and the one pixel in the
  // middle, at 32 and 24, is read from there.
  const colorIn = (slot: number) => {
    const rgba = new Uint8Array(4)
    graphics.bindFramebuffer(graphics.FRAMEBUFFER, graphics.createFramebuffer())
    const target = [graphics.FRAMEBUFFER, graphics.COLOR_ATTACHMENT0, graphics.TEXTURE_2D] as const
    graphics.framebufferTexture2D(...target, textures.get(slot + 1)!, 0)
    graphics.readPixels(width / 2, height / 2, 1, 1, graphics.RGBA, graphics.UNSIGNED_BYTE, rgba)
    return [...rgba]
  }
  // None, half or full: a coded video keeps no more than that of so few pixels.
  const pixel = (slot: number) => colorIn(slot).map((value) => Math.round(value / 127))
  // Index 0 is passed as the key frame, so each pass over the chunks has to start there. Times
  // follow from the index, 66,666 for index 2, and a colour chunk and its alpha chunk share one.
  // Without alpha, both its address and its length are 0.
  const decode = (index: number, { bytes }: Chunk, alpha?: Chunk) => {
    const data = link.copyIn(bytes)
    const alphaData = alpha ? link.copyIn(alpha.bytes) : 0
    const isKey = index === 0 ? 1 : 0
    const timestamp = index * 33_333
    return result(
      entries.importDecodeVideoChunk(
        handle,
        isKey,
        timestamp,
        33_333,
        data,
        bytes.length,
        alphaData,
        alpha?.bytes.length ?? 0,
      ),
    )
  }
  return { entries, handle, decode, colorIn, pixel }
}

afterEach(() => vi.restoreAllMocks())

test('frames of the canvas come back in the textures of the engine, each of them reported', async () => {
  const setting = setUp()
  const chunks = await encodeVideo(setting, ['red', 'lime', 'blue'])
  const { entries, handle, decode, pixel } = startDecoder(setting, 4)
  for (const [index, chunk] of chunks.entries()) expect(decode(index, chunk).code).toBe(0)
  await entries.importFlushVideoDecoder(handle, 3, 0, 0)
  await vi.waitFor(() => expect(setting.shown).toHaveLength(3))
  // In the steps of pixel, 255 / 127 rounds to 2 and 0 stays 0, so small losses of the coding
  // don't matter.
  expect([pixel(0), pixel(1), pixel(2)]).toEqual([
    [2, 0, 0, 2],
    [0, 2, 0, 2],
    [0, 0, 2, 2],
  ])
  expect(setting.shown.map(({ dropped }) => dropped)).toEqual([false, false, false])

  // The first flush has to be over, or its flag would be mistaken for that of the second pass.
  await vi.waitFor(() => expect(entries.importVideoDecoderFlushing(handle)).toBe(false))
  setting.shown.length = 0
  for (const [index, chunk] of chunks.entries()) decode(index, chunk)
  // With 1 and 10,000,000 instead of the zeros, the frames at 0, 33,333 and 66,666 are all
  // expected to be reported as dropped.
  entries.importFlushVideoDecoder(handle, 7, 1, 10_000_000)
  await vi.waitFor(() => expect(entries.importVideoDecoderFlushing(handle)).toBe(false))
  expect(setting.shown.map(({ dropped }) => dropped)).toEqual([true, true, true])
  // Only six chunks went in: the count is the number given to the last flush, not a sum of frames.
  expect(entries.importVideoDecoderDecodedFrames(handle)).toBe(7)
})

/** Green as every film meant it before there was high definition, and as small ones without a word about their colours still do. */
const green = 'sAMAnQEqQAAwAAAHCIWFiIWEiAEkEBOtUB/AH9AQOdwNauZjzcgA/vFyD/9uD+VIaZ/9uEf/5zyVcbXO//OSwA=='

test('a small film that says nothing of its colours has those that players show', async () => {
  const setting = setUp()
  const { entries, handle, decode, colorIn } = startDecoder(setting, 1, 'vp8')
  decode(0, { bytes: Uint8Array.from(atob(green), (letter) => letter.charCodeAt(0)) })
  entries.importFlushVideoDecoder(handle, 1, 0, 0)
  await vi.waitFor(() => expect(setting.shown).toHaveLength(1))
  // Read exactly, not in the steps of pixel. Green coded with the older weights but turned back
  // with those of high definition comes out at about 216, and 216 / 127 would still round to 2.
  expect(colorIn(0)[1]).toBeGreaterThan(240)
  entries.importCloseVideoDecoder(handle)
})

test('a transparent video has its colours and its clear parts in one picture', async () => {
  const setting = setUp()
  const colors = await encodeVideo(setting, ['red', 'red', 'red'])
  // The brightness of these frames is the transparency: black is clear, white is solid, and gray,
  // 128 of 255, is half.
  const alphas = await encodeVideo(setting, ['black', 'white', 'gray'])
  const { entries, handle, decode, pixel } = startDecoder(setting, 4)
  for (const [index, chunk] of colors.entries()) expect(decode(index, chunk, alphas[index]).code).toBe(0)
  entries.importFlushVideoDecoder(handle, 3, 0, 0)
  await vi.waitFor(() => expect(setting.shown).toHaveLength(3))
  // Colours are multiplied by their alpha: under gray, red falls to about 128, and 128 / 127
  // rounds to 1 in both places.
  expect([pixel(0), pixel(1), pixel(2)]).toEqual([
    [0, 0, 0, 0],
    [2, 0, 0, 2],
    [1, 0, 0, 1],
  ])
  entries.importCloseVideoDecoder(handle)
})

test('a video whose transparency is damaged goes on without it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const setting = setUp()
  const chunks = await encodeVideo(setting, ['red', 'lime', 'blue'])
  const { entries, handle, decode, pixel } = startDecoder(setting, 4)
  const damaged = { bytes: chunks[0]!.bytes.slice(0, 12) }
  decode(0, chunks[0]!, damaged)
  // Later chunks wait until the first frame is through, so that they meet an alpha stream that has
  // already had its trouble.
  await vi.waitFor(() => expect(setting.shown).toHaveLength(1))
  for (const index of [1, 2]) decode(index, chunks[index]!, damaged)
  entries.importFlushVideoDecoder(handle, 3, 0, 0)
  await vi.waitFor(() => expect(setting.shown).toHaveLength(3))
  // Slot 0 is left out: a colour frame that is waiting when the alpha decoder fails is presented
  // without a merged picture, which counts as dropped. Frames after that find no pair and are
  // shown as they are.
  expect([pixel(1), pixel(2)]).toEqual([
    [0, 2, 0, 2],
    [0, 0, 2, 2],
  ])
})

test('what can not be coded is refused with a sentence that names it', async () => {
  const setting = setUp()
  const { link, text, result, reports } = setting
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const video = videoEncoderEntries(link)
  // Creation still answers with a handle, the first one, because the browser's refusal comes
  // later, through the callback.
  expect(result(video.importCreateVideoEncoder(...text('hvc1.1.6.L93.90'), 640, 480, 30, 0, 9)).code).toBe(1)
  await vi.waitFor(() => expect(reports).toHaveLength(1))
  expect(reports[0]).toBe(
    'failed: The browser cannot encode this configuration. Requested codec: "hvc1.1.6.L93.90"; resolution: 640x480',
  )
  const audio = audioEncoderEntries(link)
  expect(result(audio.importCreateAudioEncoder(...text('nonsense'), 48_000, 2, 128_000, 9)).code).toBe(1)
  await vi.waitFor(() => expect(reports).toHaveLength(2))
  expect(reports[1]).toMatch(
    /^rejected: NotSupportedError: .* Requested codec: "nonsense"; sample rate: 48000; channels: 2/,
  )
  // This one fails while it is being created, so there is no handle: the code is 0 and the error's
  // text comes with the answer itself.
  const invalid = result(audio.importCreateAudioEncoder(...text(''), 48_000, 2, 128_000, 9))
  expect(invalid).toMatchObject({ code: 0, text: expect.stringMatching(/^TypeError: .* Requested codec: ""/) })
})

test('a tone survives encoding and decoding, and wraps around in the rings', async () => {
  const setting = setUp()
  const { link, module, text, result, chunks, reports } = setting
  const encoder = audioEncoderEntries(link)
  const { code: encoding } = result(encoder.importCreateAudioEncoder(...text('opus'), 48_000, 2, 128_000, 9))
  const frames = 4800
  // Eight bytes a frame: two channels of four bytes, side by side.
  const samples = module._malloc(frames * 8)
  for (let block = 0; block < 4; block++) {
    for (let frame = 0; frame < frames; frame++) {
      // The phase runs on from block to block, so there is no click at the seams. At 1000 Hz a
      // wave takes 48 frames, and its peak is 0.5.
      const value = Math.sin(((block * frames + frame) * 2 * Math.PI * 1000) / 48_000) / 2
      // The right side is the left one upside down, so the two must cancel out after decoding.
      module.floats.set([value, -value], samples / 4 + frame * 2)
    }
    // The length counts the samples of both channels, 9600 for 4800 frames.
    encoder.importEncodeAudioData(encoding!, samples, frames * 2)
  }
  void encoder.importFlushAudioEncoder(encoding!, 9)
  await vi.waitFor(() => expect(reports).toEqual(['finalized']))

  const decoder = audioDecoderEntries(link)
  const length = 4096
  const left = module._malloc(length * 4)
  const right = module._malloc(length * 4)
  const { code } = result(decoder.importCreateAudioDecoder(...text('opus'), 48_000, 2, 0, 0, left, right, length))
  for (const [index, { bytes }] of chunks.entries()) {
    const data = link.copyIn(bytes)
    expect(result(decoder.importDecodeAudioChunk(code!, 1, index * 20_000, 20_000, data, bytes.length)).code).toBe(0)
  }
  // Each chunk holds 20 milliseconds, 960 frames at 48,000 a second. The count runs on past the
  // ring's end: the four blocks alone are 19,200 frames, more than four times round 4096.
  await vi.waitFor(() => expect(decoder.importAudioDecoderWrittenFrames(code!)).toBe(chunks.length * 960))
  const ring = (address: number) => module.floats.subarray(address / 4, address / 4 + length)
  const loudness = (values: Float32Array) => Math.sqrt(values.reduce((sum, value) => sum + value ** 2, 0) / length)
  // The effective value of a sine with a peak of 0.5 is 0.5 / √2, or 0.354.
  expect(loudness(ring(left))).toBeCloseTo(0.354, 1)
  expect(ring(left)[2000]! + ring(right)[2000]!).toBeCloseTo(0, 1)

  // A copy, since ring gives a view of the memory, which would be equal to itself whatever was
  // written.
  const before = ring(left).slice()
  for (const { bytes } of chunks) decoder.importDecodeAudioChunk(code!, 1, 0, 20_000, link.copyIn(bytes), bytes.length)
  // Nothing is awaited after the chunks, so their sound is still on its way when the flush comes.
  // It must not reach the rings, and the count becomes the 7 given here.
  decoder.importFlushAudioDecoder(code!, 7)
  await vi.waitFor(() => expect(decoder.importAudioDecoderFlushing(code!)).toBe(false))
  expect(decoder.importAudioDecoderWrittenFrames(code!)).toBe(7)
  expect(ring(left)).toEqual(before)
})

test('what comes from the middle is heard on both sides', () => {
  const { link, module } = setUp()
  const [left, right] = [module._malloc(4), module._malloc(4)]
  // One frame of six channels: left, right, centre, low tones and the two surround sides. The
  // centre goes to each side at √½: 0.25 + 0.5 × 0.707 = 0.604 on the left, 0.354 on the right.
  const data = Float32Array.of(0.25, 0, 0.5, 0, 0, 0)
  const sound = { format: 'f32', data, sampleRate: 8000, numberOfFrames: 1, numberOfChannels: 6, timestamp: 0 } as const
  writeSamples(link, { left, right, length: 1 }, new AudioData(sound), 0)
  expect(module.floats[left / 4]).toBeCloseTo(0.604, 2)
  expect(module.floats[right / 4]).toBeCloseTo(0.354, 2)
})

// The last column is the number that stands for full loudness: at 2 ** 15, a half is 16,384 and
// comes out as 0.5.
test.each([
  ['f32', Float32Array, 1],
  ['s16-planar', Int16Array, 2 ** 15],
  ['s32', Int32Array, 2 ** 31],
] as const)('sounds are as loud as they were, in whatever numbers they come: %s', (format, Samples, full) => {
  const { link, module } = setUp()
  const [left, right] = [module._malloc(8), module._malloc(8)]
  const data = Samples.of(0.5 * full, -0.25 * full)
  const block = new AudioData({ format, data, sampleRate: 8000, numberOfFrames: 2, numberOfChannels: 1, timestamp: 0 })
  expect(writeSamples(link, { left, right, length: 2 }, block, 0)).toBe(2)
  // The block has one channel, so finding it on the right shows that it goes to both sides. Halves
  // and quarters are exact in floats, which allows a strict comparison.
  expect([...module.floats.subarray(right / 4, right / 4 + 2)]).toEqual([0.5, -0.25])
})
