import type { BlockId } from 'editor-kit/module'
import { changeSpeed, getTransitionOverlap } from 'editor-kit/ui/clips'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { transitionsId } from 'editor-kit/ui/frame'
import {
  ALL_FORMATS,
  BlobSource,
  BufferTarget,
  CanvasSink,
  CanvasSource,
  Input,
  Mp4OutputFormat,
  Output,
} from 'mediabunny'
import { beforeAll, expect, test } from 'vitest'
import { clipIn, pullClip, second } from './testing/pullClip'

const [width, height] = [96, 32]
/** Pictures a second of the films. */
const rate = 10

type Context = CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D

/** A film whose pictures tell which it is and which of its pictures: the first cell is its name, the others are the bits of a number. */
async function countingFilm(name: 0 | 1, seconds: number): Promise<string> {
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')!
  const output = new Output({ format: new Mp4OutputFormat({ fastStart: 'in-memory' }), target: new BufferTarget() })
  const source = new CanvasSource(canvas, { codec: 'avc', bitrate: 500_000 })
  output.addVideoTrack(source, { frameRate: rate })
  await output.start()
  for (let count = 0; count < seconds * rate; count++) {
    for (let cell = 0; cell < 8; cell++) {
      context.fillStyle = cell === 0 ? (name ? '#0ff' : '#f0f') : (count >> (cell - 1)) & 1 ? '#fff' : '#000'
      context.fillRect((cell * width) / 8, 0, width / 8, height)
    }
    await source.add(count / rate, 1 / rate)
  }
  await output.finalize()
  return URL.createObjectURL(new Blob([output.target.buffer!], { type: 'video/mp4' }))
}

/** What a picture tells: the film by its letter and the number of its picture, or nothing where only the page is seen. */
function readPicture(context: Context): string {
  const { width, height } = context.canvas
  const cells = Array.from({ length: 8 }, (_, cell) => {
    const { data } = context.getImageData((width * (cell + 0.5)) / 8, height / 2, 1, 1)
    return [...data.slice(0, 3)].map((value) => (value > 127 ? 1 : 0))
  })
  const [name, ...bits] = cells.map((cell) => cell.join(''))
  if (name !== '011' && name !== '101') return '-'
  const count = bits.reduce((sum, bit, index) => sum + (bit === '111' ? 2 ** index : 0), 0)
  return `${name === '011' ? 'B' : 'A'}${count}`
}

let films: readonly string[]
let at: EditorAtWork
let first: BlockId
let next: BlockId

beforeAll(async () => {
  films = await Promise.all([countingFilm(0, 8), countingFilm(1, 8)])
})

/** Two clips of four seconds from the middle of their films, of which the first one takes a second to go over into the next. */
async function makeFilm(isBackground: boolean): Promise<void> {
  at = await sharedEditor()
  const { block } = at.engine
  block.setWidth(at.page, width)
  block.setHeight(at.page, height)
  const track = block.create('track')
  block.appendChild(at.page, track)
  block.setBool(track, 'track/automaticallyManageBlockOffsets', isBackground)
  if (isBackground) block.setPageDurationSource(at.page, track)
  else block.setDuration(at.page, 12)
  const clips = films.map((film, index) => {
    const clip = at.addRectangle()
    const fill = block.createFill('video')
    block.setString(fill, 'fill/video/fileURI', film)
    block.setFill(clip, fill)
    block.setWidth(clip, width)
    block.setHeight(clip, height)
    block.appendChild(track, clip)
    block.setTimeOffset(clip, 4 * index)
    block.setDuration(clip, 4)
    return clip
  })
  ;[first, next] = clips as [BlockId, BlockId]
  await Promise.all(clips.map((clip) => block.forceLoadAVResource(block.getFill(clip))))
  for (const clip of clips) {
    block.setTrimOffset(block.getFill(clip), 2)
    block.setTrimLength(block.getFill(clip), 4)
  }
  const transition = await at.engine.asset.fetchAsset(transitionsId, `${transitionsId}.cross-fade`)
  await at.engine.asset.applyToBlock(transitionsId, transition!, first)
  await settle()
}

async function settle(): Promise<void> {
  at.engine.editor.addUndoStep()
  for (let update = 0; update < 3; update++) await at.engine.reactor.nextReaction
}

function letterOf(clip: BlockId): string {
  const { block } = at.engine
  const film = block.isValid(clip) && block.supportsFill(clip) ? block.getFill(clip) : undefined
  // The group of both.
  return film === undefined ? 'G' : 'AB'[films.indexOf(block.getString(film, 'fill/video/fileURI'))]!
}

/** Which film the timeline shows at each moment. */
function drawnAt(times: readonly number[]): readonly string[] {
  const drawn = [...at.view.querySelectorAll<HTMLElement>('[id^="clip-"]')].map((element) => {
    const { left, right } = element.getBoundingClientRect()
    const zero = element.closest('[data-track-id]')!.getBoundingClientRect().left
    return { clip: Number(element.id.slice(5)), from: (left - zero) / second, to: (right - zero) / second }
  })
  return times.map((time) => {
    const seen = drawn.find(({ from, to }) => time >= from && time < to)
    return seen ? letterOf(seen.clip) : '-'
  })
}

async function exportedAt(times: readonly number[]): Promise<readonly string[]> {
  const movie = await at.engine.block.exportVideo(at.page, { framerate: rate })
  const input = new Input({ source: new BlobSource(movie), formats: ALL_FORMATS })
  const pictures = new CanvasSink((await input.getPrimaryVideoTrack())!)
  const told: string[] = []
  for (const time of times) {
    // Rounding must not lead to the picture before.
    const picture = await pictures.getCanvas(time + 0.01)
    told.push(picture ? readPicture(picture.canvas.getContext('2d') as Context) : '-')
  }
  return told
}

async function paintedAt(times: readonly number[]): Promise<readonly string[]> {
  const { block } = at.engine
  const told: string[] = []
  for (const time of times) {
    block.setPlaybackTime(at.page, time)
    const picture = await createImageBitmap(await block.export(at.page, { mimeType: 'image/png' }))
    const context = new OffscreenCanvas(picture.width, picture.height).getContext('2d')!
    context.drawImage(picture, 0, 0)
    told.push(readPicture(context))
  }
  return told
}

const run = (action: string) => at.editor.actions.run(action)

function splitAt(time: number): Promise<unknown> {
  at.select(first)
  at.engine.block.setPlaybackTime(at.page, time)
  return run('selection.split')
}

function group(): Promise<unknown> {
  at.select(first, next)
  return run('selection.group')
}

const timesOfClips = () => at.engine.block.findByType('graphic').map((id) => [id, ...timesOf(id)])
const timesOf = (id: BlockId) => [at.engine.block.getTimeOffset(id), at.engine.block.getDuration(id)]

test.each<[string, 'background' | 'overlay', () => unknown]>([
  ['the first one is pulled a little shorter', 'overlay', () => pullClip(at.view, first, [-0.3 * second, 0], 'Right')],
  ['it is pulled away', 'overlay', () => pullClip(at.view, first, [-1.5 * second, 0], 'Right')],
  ['the next one is moved away', 'overlay', () => pullClip(at.view, next, [2 * second, 0])],
  ['the first one plays faster', 'overlay', () => changeSpeed(at.engine, first, 1.25)],
  ['it is cut while it goes over', 'overlay', () => splitAt(3.2)],
  ['it is cut while it goes over', 'background', () => splitAt(3.2)],
  ['they are grouped', 'background', group],
])('when %s, in the %s, timeline, canvas and film tell the same, and undo leads back', async (_, row, edit) => {
  await makeFilm(row === 'background')
  await expect.poll(() => clipIn(at.view, next)).toBeTruthy()
  at.select(first)
  await settle()
  const before = timesOfClips()
  await edit()
  await settle()
  const clips = at.engine.block.findByType('graphic')
  const isPassing = (time: number) =>
    clips.some((id) => {
      const [start = 0, duration = 0] = timesOf(id)
      const overlap = getTransitionOverlap(at.engine, id)
      return overlap > 0 && Math.abs(time - (start + duration - overlap / 2)) <= overlap / 2
    })
  const length = at.engine.block.getDuration(at.page)
  const moments = Array.from({ length: Math.floor(2 * length) }, (_, index) => index / 2 + 0.1)
  const times = moments.filter((time) => time < length && !isPassing(time))
  const painted = await paintedAt(times)
  expect(painted[0], 'from the middle of its film').toBe('A21')
  expect(await exportedAt(times)).toEqual(painted)
  const drawn = drawnAt(times)
  if (!drawn.includes('G')) expect(drawn).toEqual(painted.map((told) => told[0]))
  await run('history.undo')
  expect(timesOfClips()).toEqual(before)
})
