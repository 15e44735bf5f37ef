/*
 * Sounds are written as WAV files into engine buffers, loaded into audio blocks, exported as plain
 * samples and compared by loudness at fixed moments. One engine serves all tests, but a new page
 * is made before each, so blocks of earlier tests are not on the page that is exported. The
 * speaker tests use an output whose clock moves only when they set it, and the last two hand bytes
 * straight to the readers of tracks and captions.
 */
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { NativeAudioExportOptions } from 'editor-kit/module'
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { later, startEngine, type TestEngine } from '../testing/startEngine'
import { readCaptions } from './captions/readCaptions'
import { WavFile } from './export/wav'
import { openTracks } from './medium/openTracks'
import type { Mixer } from './sound/Mixer'
import { type Played, Speaker } from './sound/Speaker'

/**
 * Used for the files, the export and the speaker alike, so that 8000 samples are one second
 * everywhere here.
 */
const sampleRate = 8000

let engine: TestEngine
let page: number
beforeAll(async () => {
  engine = await startEngine()
})
beforeEach(() => {
  const { run } = engine
  page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  // As long as what `heard` exports when it is given no length.
  run.setDuration(page, 6)
})

/** A second of each loudness, one after the other. */
function steps(...levels: readonly number[]): string {
  // The length is in samples: four levels make 32000 of them, or 4 seconds.
  const file = new WavFile(levels.length * sampleRate, sampleRate, 1)
  for (const level of levels) file.add(new Float32Array(sampleRate).fill(level))
  const uri = engine.native.createBuffer()
  engine.run.setBufferData(uri, 0, file.bytes)
  return uri
}

async function addSound(uri: string, duration: number, offset = 0): Promise<number> {
  const { native, run } = engine
  const audio = run.create('audio')
  run.setString(audio, 'audio/fileURI', uri)
  run.setDuration(audio, duration)
  run.setTimeOffset(audio, offset)
  run.appendChild(page, audio)
  // Waits for the load, because the tests read the total duration and set trims right afterwards.
  // A file that cannot be loaded rejects here.
  await later((done) => native.forceLoadAVResource(audio, done))
  return audio
}

/** How loud the middle of each half second is. */
async function heard(seconds = 6): Promise<readonly number[]> {
  const options: NativeAudioExportOptions = { sampleRate, numberOfChannels: 1, skipEncoding: true, audioCodec: 0 }
  const bytes = await new Promise<Uint8Array>((resolve, reject) => {
    engine.native.exportAudioToBuffer(
      page,
      0,
      seconds,
      'audio/wav',
      () => {},
      (result) => (result instanceof Uint8Array ? resolve(result) : reject(new Error(result.error.publicMessage()))),
      options,
    )
  })
  // Without encoding, the export is bare 32-bit floats, four bytes to a sample. The offset matters
  // because the bytes may be a view into a larger buffer.
  const samples = new Float32Array(bytes.buffer, bytes.byteOffset, bytes.length / 4)
  // Half second 3 is read at sample 3.5 * 4000 = 14000, which is 1.75 s. Reading in the middle
  // keeps clear of the edges where levels change, and rounding hides float errors.
  return Array.from(
    { length: seconds * 2 },
    (_, half) => Math.round(samples[(half + 0.5) * (sampleRate / 2)]! * 100) / 100,
  )
}

test('a sound is heard in its time, from its trim on, as loud and as fast as it is set', async () => {
  const { run } = engine
  const audio = await addSound(steps(0.1, 0.2, 0.4, 0.8), 2, 1)
  // The whole file counts, although the clip lasts only 2 seconds.
  expect(run.getAVResourceTotalDuration(audio)).toBe(4)
  run.setTrimOffset(audio, 1)
  run.setTrimLength(audio, 2)
  // The clip starts at 1 s and plays the file from 1 s to 3 s, so 0.2 and then 0.4 are heard.
  expect(await heard(4)).toEqual([0, 0, 0.2, 0.2, 0.4, 0.4, 0, 0])
  run.setVolume(audio, 0.5)
  run.setPlaybackSpeed(audio, 2)
  expect([run.getDuration(audio), run.getTrimOffset(audio), run.getTrimLength(audio)]).toEqual([1, 0.5, 1])
  // At double speed the two levels take half a second apiece, and half the volume makes them 0.1
  // and 0.2.
  expect(await heard(4)).toEqual([0, 0, 0.1, 0.2, 0, 0, 0, 0])
  run.setMuted(audio, true)
  expect(await heard(2)).toEqual([0, 0, 0, 0])
})

test('sounds loop within their clips, fade, and add up within their groups', async () => {
  const { run } = engine
  const loop = await addSound(steps(0.2, 0.4), 5)
  run.setLooping(loop, true)
  run.setTrimLength(loop, 2)
  // Two trimmed seconds repeat within a clip of 5, so the last round is cut after its first second
  // and the sixth second is silent.
  expect(await heard()).toEqual([0.2, 0.2, 0.4, 0.4, 0.2, 0.2, 0.4, 0.4, 0.2, 0.2, 0, 0])
  run.setAudioFadeIn(loop, 1, 'Linear')
  run.setAudioFadeOut(loop, 2, 'Linear')
  // The fade in gives a quarter and three quarters of 0.2. The fade out runs from 3 s to 5 s: at
  // 3.25 s it leaves 0.875 of 0.4, which is 0.35.
  expect(await heard()).toEqual([0.05, 0.15, 0.4, 0.4, 0.2, 0.2, 0.35, 0.25, 0.07, 0.02, 0, 0])
  // Still on the page, it would be added to what is heard next.
  run.destroy(loop)
  const [first, second] = [await addSound(steps(0.1), 1, 0), await addSound(steps(0.3, 0.3, 0.3), 3, 0)]
  const group = run.create('group')
  run.appendChild(page, group)
  for (const sound of [first, second]) run.appendChild(group, sound)
  run.setTimeOffset(group, 1)
  run.setDuration(group, 2)
  // The group starts at 1 s and lasts 2: first 0.1 + 0.3, then 0.3 alone, whose third second is
  // cut off by the group's end.
  expect(await heard(4)).toEqual([0, 0, 0.4, 0.4, 0.3, 0.3, 0, 0])
})

test('a waveform has the peaks of its time, in chunks', async () => {
  const audio = await addSound(steps(0.25, 0.5, 0.75, 1), 4)
  const chunks: number[][] = []
  await new Promise<void>((resolve) => {
    engine.native.generateAudioThumbnailSequence(audio, 3, 0, 4, 8, 1, (chunk) => {
      if (!('sampleData' in chunk)) return
      // Put in place by index, so the chunks may arrive in any order.
      chunks[chunk.chunkIndex] = [...chunk.sampleData]
      if (chunks.flat().length === 8) resolve()
    })
  })
  expect(chunks.map(({ length }) => length)).toEqual([3, 3, 2])
  const levels = [0.25, 0.25, 0.5, 0.5, 0.75, 0.75, 1, 1]
  // Eight peaks over 4 seconds are two for each level.
  for (const [at, peak] of chunks.flat().entries()) expect(Math.abs(peak - levels[at]!)).toBeLessThan(0.1)
})

/** A speaker on a clock that is set by hand. */
function speakerFrom(from: number, played: Played) {
  const output = {
    currentTime: 0,
    createBuffer: (_: number, frames: number) => ({
      duration: frames / sampleRate,
      getChannelData: () => new Float32Array(frames),
    }),
    createBufferSource: () => ({ connect() {}, start() {} }),
  }
  const silence = {
    sampleRate,
    mix: (_: number, frames: number) => ({ left: new Float32Array(frames), right: new Float32Array(frames) }),
  }
  const speaker = new Speaker(output as unknown as AudioContext, silence as unknown as Mixer, from, () => played)
  // The clock has to be set before the speaker goes on, and its time is read last, so the result
  // belongs to the new moment.
  return (now: number) => {
    output.currentTime = now
    speaker.goOn()
    return speaker.time
  }
}

test('time stands still while a busy window hands over no sound, and never goes back', () => {
  // One speaker gets all these moments in turn; the leap from 0.5 to 5 is the busy window.
  const times = [0.5, 5, 5.01, 5.02, 5.5].map(speakerFrom(2, { length: 60, isLooping: false }))
  expect(times).toEqual(times.toSorted((one, other) => one - other))
  // It started at 2 and runs 0.04 s behind the clock: 2 + 0.5 - 0.04.
  expect(times[0]).toBeCloseTo(2.46)
  expect(times[2]).toBe(times[1])
  // After the gap it falls behind by the same 0.04 s once more, so half a second on the clock
  // brings 0.46.
  expect(times[4]).toBeCloseTo(times[1]! + 0.46)
})

test('a loop goes on from its start without a pause', () => {
  const timeAt = speakerFrom(0, { length: 1.3, isLooping: true })
  // Collects the moments that are off by more than a millisecond. At 2 s on the clock, 1.96 s have
  // been played, which is 0.66 s into the second round.
  const late = Array.from({ length: 50 }, (_, tenth) => (tenth + 1) / 10).filter((now) => {
    const missing = Math.abs(timeAt(now) - ((now - 0.04) % 1.3))
    return missing > 0.001
  })
  expect(late).toEqual([])
})

test('files that can not be played are told in a sentence', async () => {
  // The text starts with neither a brace nor the marks of a known format, so the failure comes
  // from `openTracks`.
  const uri = engine.native.createBuffer()
  engine.run.setBufferData(uri, 0, new TextEncoder().encode('This is no sound.'))
  await expect(addSound(uri, 1)).rejects.toThrow('The video or sound cannot be played')
})

test('a film that lists no pictures to begin with is still shown from those that stand by themselves', async () => {
  const film = await readFile(join(import.meta.dirname, '../../content/samples/clips/wide.mp4'))
  const keysOf = async (bytes: Uint8Array) => {
    const packets = await (await openTracks(bytes)).video!.packets()
    return packets.flatMap(({ isKey }, at) => (isKey ? [at] : []))
  }
  const listed = await keysOf(film)
  // `stss` is the box that lists key pictures in an MP4. Renamed to `free` it is skipped, and as
  // the name is just as long, no offset in the file moves. This changes the bytes in place, so the
  // list to compare with is read before.
  film.write('free', film.indexOf('stss'))
  expect(await keysOf(film)).toEqual(listed)
  // Also makes sure that the two lists are not equal merely by being empty.
  expect(listed[0]).toBe(0)
})

test('subtitle files of both kinds become lines in the order of their time', () => {
  const read = (text: string) => readCaptions(new TextEncoder().encode(text))
  // 01:02:03,004 is 3600 + 120 + 3.004 seconds. The first file names this line before the earlier
  // one, so the order has to come from the times.
  const lines = [
    { start: 1.5, end: 3, text: 'One & two\nthree' },
    { start: 3723.004, end: 3724, text: 'Later' },
  ]
  expect(
    read(
      '2\r\n01:02:03,004 --> 01:02:04,000\r\nLater\r\n\r\n1\r\n00:00:01,500 --> 00:00:03,000\r\n{\\an8}<i>One</i> &amp; two\r\nthree\r\n',
    ),
  ).toEqual(lines)
  // Covers a byte order mark, a note, times without hours, settings after the time and a voice
  // tag, none of which may end up in the text.
  expect(
    read(
      '\ufeffWEBVTT\n\nNOTE 1\n\n00:01.500 --> 00:03.000 line:0\n<v Ann>One &amp; two\nthree\n\n01:02:03.004 --> 01:02:04.000\nLater',
    ),
  ).toEqual(lines)
  expect(() => read('Nothing of the kind')).toThrow('no subtitles')
})
