import { dequal } from 'dequal'
import type { BlockId } from 'editor-kit/module'
import { changeSpeed, getAbsoluteTimeRange, getShownTimeRange } from 'editor-kit/ui/clips'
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

/** A counter of eight cells on both sides of a picture, with room for the edge of a wipe between them. */
const [cells, counter] = [20, 8]
const [width, height] = [cells * 12, 32]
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
    for (let cell = 0; cell < counter; cell++) {
      context.fillStyle = cell === 0 ? (name ? '#0ff' : '#f0f') : (count >> (cell - 1)) & 1 ? '#fff' : '#000'
      for (const at of [cell, cell + cells - counter]) context.fillRect((at * width) / cells, 0, width / cells, height)
    }
    await source.add(count / rate, 1 / rate)
  }
  await output.finalize()
  return URL.createObjectURL(new Blob([output.target.buffer!], { type: 'video/mp4' }))
}

/** What a picture tells on each side: the film by its letter and the number of its picture, or nothing where only the page is seen. */
function readPicture(context: Context): string {
  const { width, height } = context.canvas
  const read = (from: number) => {
    const seen = Array.from({ length: counter }, (_, cell) => {
      const { data } = context.getImageData((width * (from + cell + 0.5)) / cells, height / 2, 1, 1)
      return [...data.slice(0, 3)].map((value) => (value > 127 ? 1 : 0)).join('')
    })
    const [name, ...bits] = seen
    if (name !== '011' && name !== '101') return '-'
    const count = bits.reduce((sum, bit, index) => sum + (bit === '111' ? 2 ** index : 0), 0)
    return `${name === '011' ? 'B' : 'A'}${count}`
  }
  const [left, right] = [read(0), read(cells - counter)]
  return left === right ? left : `${left} ${right}`
}

type Row = 'background' | 'overlay'
let films: readonly string[]
let at: EditorAtWork
let made: Row | undefined
let first: BlockId
let next: BlockId

beforeAll(async () => {
  films = await Promise.all([countingFilm(0, 8), countingFilm(1, 8)])
})

/** Two clips of four seconds from the middle of their films, of which the first one takes a second to go over into the next. */
async function makeFilm(row: Row): Promise<void> {
  at = await sharedEditor()
  const { asset, block, scene } = at.engine
  block.setWidth(at.page, width)
  block.setHeight(at.page, height)
  const track = block.create('track')
  block.appendChild(at.page, track)
  block.setBool(track, 'track/automaticallyManageBlockOffsets', row === 'background')
  if (row === 'background') block.setPageDurationSource(at.page, track)
  else block.setDuration(at.page, 10)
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
  const wipe = await asset.fetchAsset(transitionsId, `${transitionsId}.wipe`)
  await asset.applyToBlock(transitionsId, wipe!, first)
  block.setEnum(block.getTransition(first), 'animationEasing', 'Linear')
  await scene.zoomToBlock(at.page)
  await settle()
  made = row
}

async function settle(): Promise<void> {
  at.engine.editor.addUndoStep()
  for (let update = 0; update < 3; update++) await at.engine.reactor.nextReaction
}

function letterOf(clip: BlockId): string {
  const { block } = at.engine
  // A group of the background is closed.
  if (!block.supportsFill(clip)) return 'G'
  return 'AB'[films.indexOf(block.getString(block.getFill(clip), 'fill/video/fileURI'))]!
}

/** Which film the timeline shows at each moment. */
function drawnAt(times: readonly number[]): readonly string[] {
  const drawn = [...at.view.querySelectorAll<HTMLElement>('[id^="clip-"]')].map((element) => {
    const { left, right } = element.getBoundingClientRect()
    const zero = element.closest('[data-track-id]')!.getBoundingClientRect().left
    return { letter: letterOf(Number(element.id.slice(5))), from: (left - zero) / second, to: (right - zero) / second }
  })
  return times.map((time) => {
    const letters = drawn.filter(({ from, to }) => time >= from && time < to).map(({ letter }) => letter)
    // The members of an open group stand below it.
    return letters.find((letter) => letter !== 'G') ?? letters[0] ?? '-'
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

/** What the canvas shows now. It can be read right after it was drawn, and a written zoom level has it drawn. */
async function readCanvas(): Promise<string> {
  const { engine, page } = at
  const picture = new OffscreenCanvas(width, height).getContext('2d')!
  engine.scene.setZoomLevel(engine.scene.getZoomLevel())
  await new Promise<void>((resolve) => {
    const stop = engine.addPostUpdateCallback(() => {
      const canvas = engine.element!.getInternalCanvas()
      const scale = canvas.width / engine.element!.clientWidth
      const frame = engine.block.getScreenSpaceBoundingBoxXYWH([page]).map((length) => length * scale)
      picture.drawImage(canvas, ...(frame as [number, number, number, number]), 0, 0, width, height)
      stop()
      resolve()
    })
  })
  return readPicture(picture)
}

/** Where each clip lies, and when. */
const placesOfClips = () => {
  const { block } = at.engine
  return block
    .findByType('graphic')
    .map((id) => [id, block.getParent(id), block.getTimeOffset(id), block.getDuration(id)])
}

/** From when to when one clip goes over into another, in seconds of the page. */
const passages = (): readonly (readonly [start: number, end: number])[] =>
  at.engine.block.findByType('graphic').flatMap((id) => {
    const [{ end }, { end: middle }] = [getAbsoluteTimeRange(at.engine, id), getShownTimeRange(at.engine, id)]
    return middle < end ? [[2 * middle - end, end] as const] : []
  })

type Clip = () => BlockId
const [A, B]: readonly [Clip, Clip] = [() => first, () => next]

const pull = (clip: Clip, seconds: number, edge?: 'Left' | 'Right') => () =>
  pullClip(at.view, clip(), [seconds * second, 0], edge)
const run =
  (action: string, ...clips: readonly Clip[]) =>
  async () => {
    at.select(...clips.map((clip) => clip()))
    await at.trelvo.actions.run(action)
  }

async function duplicate(): Promise<void> {
  const { block } = at.engine
  await run('selection.duplicate', A)()
  // On a row of its own it lies in front, and a little aside.
  for (const copy of block.findAllSelected()) {
    block.setPosition(copy, 0, 0)
    block.setTimeOffset(copy, 7)
  }
}

async function pullMember(): Promise<void> {
  await run('selection.group', A, B)()
  const [group] = at.engine.block.findAllSelected()
  await expect.poll(() => clipIn(at.view, group!)).toBeTruthy()
  // From now on its members are there only if it's open.
  if (!clipIn(at.view, first)) at.view.querySelector<HTMLElement>('[data-cy="clip-group-toggle"]')!.click()
  await expect.poll(() => clipIn(at.view, first)).toBeTruthy()
  await pull(A, 0.4, 'Right')()
}

const ways: Readonly<Record<string, () => unknown>> = {
  'the first one ends earlier': pull(A, -0.3, 'Right'),
  'the first one ends later': pull(A, 0.8, 'Right'),
  'the first one begins later': pull(A, 0.5, 'Left'),
  'the next one begins earlier': pull(B, -0.5, 'Left'),
  'the next one is moved later': pull(B, 2),
  'the next one is moved before the first': pull(B, -6),
  'the first one plays faster': () => changeSpeed(at.engine, first, 1.25),
  'the first one is cut while it goes over': () => {
    at.engine.block.setPlaybackTime(at.page, 3.2)
    return run('selection.split', A)()
  },
  'the first one is deleted': run('selection.delete', A),
  'the first one is duplicated': duplicate,
  'they are grouped': run('selection.group', A, B),
  'one of their group is pulled longer': pullMember,
}

const rows: readonly Row[] = ['background', 'overlay']
const cases = rows.flatMap((row) => Object.keys(ways).map((way) => [way, row] as const))
/** Groups of the background don't open. */
const isPossible = ([way, row]: readonly [string, Row]) => row === 'overlay' || ways[way] !== pullMember

test.each(cases.filter(isPossible))(
  'when %s, in the %s, timeline, canvas and film tell the same, and undo leads back',
  async (way, row) => {
    if (made !== row) await makeFilm(row)
    made = undefined
    await expect.poll(() => clipIn(at.view, next)).toBeTruthy()
    const before = placesOfClips()
    await ways[way]!()
    at.select()
    await settle()

    const { block, editor } = at.engine
    const isPassing = (time: number) => passages().some(([start, end]) => time >= start && time <= end)
    const moments = Array.from({ length: Math.floor(block.getDuration(at.page)) }, (_, second) => second + 0.6)
    const whole = moments.filter((time) => !isPassing(time))
    // As soon as one sees half of each.
    const halves = passages().flatMap(([start, end]) => (end - start > 0.9 ? [Math.ceil(5 * (start + end)) / 10] : []))
    const told = await exportedAt([...whole, ...halves])
    const drawn = drawnAt(whole)
    if (!drawn.includes('G')) expect(drawn).toEqual(told.slice(0, whole.length).map(([letter]) => letter))
    for (const [index, time] of [...whole, ...halves].entries()) {
      const [seen, fading] = told[index]!.split(' ')
      expect(fading).toEqual(index < whole.length ? undefined : expect.stringMatching(/^[AB]/))
      block.setPlaybackTime(at.page, time)
      await expect.poll(readCanvas, { message: `at ${time} s` }).toBe(seen)
    }
    while (editor.canUndo() && !dequal(placesOfClips(), before)) editor.undo()
    expect(placesOfClips()).toEqual(before)
    made = row
  },
)

test('a clip that is cut goes on with the picture that was there, and so does the one that undo brings back', async () => {
  if (made !== 'overlay') await makeFilm('overlay')
  at.engine.block.setPlaybackTime(at.page, 1.53)
  await expect.poll(readCanvas).toBe('A35')
  await run('selection.split', A)()
  expect(await readCanvas()).toBe('A35')
  await expect.poll(() => clipIn(at.view, at.engine.block.findAllSelected()[0]!)).toBeTruthy()
  await at.trelvo.actions.run('history.undo')
  expect(await readCanvas()).toBe('A35')
})
