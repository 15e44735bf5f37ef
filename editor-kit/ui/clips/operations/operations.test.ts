import { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { endOf } from 'editor-kit/ui/design-system/timeline/elements'
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import { pageTimelineTracks } from '../rows/readRows'
import { moveClipToAdjacentTrack, moveClipToNewTrack } from './changeRow'
import { insertPushClip, nudgeClipToFreeGap } from './moveInTime'
import { trimClipEdgeByStep } from './trimClipEdgeByStep'

let engine: TrelvoEngine
let page: BlockId
let silence: string

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  engine = await TrelvoEngine.init()
  silence = await soundOf(4)
})
afterAll(() => engine.dispose())
beforeEach(() => {
  const { block, scene } = engine
  page = block.create('page')
  block.appendChild(scene.create(), page)
})

/** The address of a file with so many silent seconds. */
async function soundOf(seconds: number): Promise<string> {
  const rate = 8000
  const file = new DataView(new ArrayBuffer(44 + seconds * rate))
  const text = (at: number, word: string) => [...word].forEach((c, i) => void file.setUint8(at + i, c.charCodeAt(0)))
  text(0, 'RIFF')
  text(8, 'WAVEfmt ')
  text(36, 'data')
  const fields = [
    [4, 36 + seconds * rate],
    [16, 16],
    [24, rate],
    [28, rate],
    [40, seconds * rate],
  ] as const
  for (const [at, value] of fields) file.setUint32(at, value, true)
  for (const [at, value] of [
    [20, 1],
    [22, 1],
    [32, 1],
    [34, 8],
  ] as const)
    file.setUint16(at, value, true)
  for (let at = 44; at < file.byteLength; at++) file.setUint8(at, 128)
  return `data:audio/wav;base64,${Buffer.from(file.buffer).toString('base64')}`
}

/** The names of the clips that each test works on. */
let clips: Record<string, BlockId>

/** Rows from above to below, as text: `A 0-2, B 3-5` is a row of two clips. Names of sounds are small letters. */
function addRows(...rows: readonly string[]): void {
  const { block } = engine
  clips = {}
  for (const row of rows.toReversed()) {
    const track = block.create('track')
    block.appendChild(page, track)
    block.setBool(track, 'track/automaticallyManageBlockOffsets', false)
    for (const [, name, from, to] of row.matchAll(/(\w) ([\d.]+)-([\d.]+)/g)) {
      const clip = block.create(name === name!.toLowerCase() ? 'audio' : 'graphic')
      block.appendChild(track, clip)
      block.setTimeOffset(clip, Number(from))
      block.setDuration(clip, Number(to) - Number(from))
      clips[name!] = clip
    }
  }
}

const shown = (seconds: number) => +seconds.toFixed(3)
const rows = () =>
  pageTimelineTracks(engine, page).map(({ elements }) =>
    elements
      .map((element) => {
        const [name] = Object.entries(clips).find(([, id]) => id === element.id)!
        return `${name} ${shown(element.start)}-${shown(endOf(element))}`
      })
      .join(', '),
  )

test.each([
  ['later', 'A 0-2, B 3-5', 'A', 0.1, 'A 0.1-2.1, B 3-5'],
  ['past what it touches', 'A 0-2, B 2-5, C 6-7', 'A', 0.1, 'B 2-5, C 6-7, A 7-9'],
  ['into a gap that it fills', 'A 0-2, B 2-5, C 7-8', 'A', 0.1, 'B 2-5, A 5-7, C 7-8'],
  ['to the beginning', 'A 0.4-1', 'A', -1, 'A 0-0.6'],
  ['back before what it touches', 'A 1-2, B 2-2.5', 'B', -0.1, 'B 0.5-1, A 1-2'],
  ['nowhere, as there is no room before', 'A 0-2, B 2-5', 'B', -0.1, undefined],
])('a clip is nudged %s', (_, before, name, step, after) => {
  addRows(before)
  expect(nudgeClipToFreeGap(engine, page, clips[name]!, step)).toBe(after !== undefined)
  expect(rows()).toEqual([after ?? before])
})

test('a clip that is nudged up to another one touches it before it goes past', () => {
  addRows('A 0-0.7, B 1-2')
  const nudge = () => nudgeClipToFreeGap(engine, page, clips.A!, 0.1)
  expect([nudge(), nudge(), nudge(), rows()]).toEqual([true, true, true, ['A 0.3-1, B 1-2']])
  expect([nudge(), rows()]).toEqual([true, ['B 1-2, A 2-2.7']])
})

test.each([
  ['A 0-2, B 2-5, C 5-6', 'A', 1, 'B 2-5, A 5-7, C 7-8'],
  ['A 0-2, B 2-5', 'B', -1, 'B 0-3, A 3-5'],
  ['A 0-2, B 2-4, C 4-5', 'C', -1, 'A 0-2, C 2-3, B 3-5'],
  ['A 0-2, B 2-5', 'A', -1, undefined],
  ['A 0-2, B 2-5', 'B', 1, undefined],
])('in %s, %s changes places', (before, name, step, after) => {
  addRows(before)
  expect(insertPushClip(engine, page, clips[name]!, step)).toBe(after !== undefined)
  expect(rows()).toEqual([after ?? before])
})

test.each([
  ['joins the row above', ['A 0-2', 'B 2-3, C 4-5'], 'B', 'up', ['A 0-2, B 2-3', 'C 4-5']],
  ['gets a row between', ['A 0-3', 'B 2-3, C 4-5'], 'B', 'up', ['A 0-3', 'B 2-3', 'C 4-5']],
  ['passes a row that is taken', ['A 0-3', 'B 2-3', 'C 0-1'], 'A', 'down', ['B 2-3', 'A 0-3', 'C 0-1']],
  ['leaves the row on top', ['A 0-2, B 2-3'], 'A', 'up', ['A 0-2', 'B 2-3']],
  ['stays on top', ['A 0-2', 'B 2-3'], 'A', 'up', undefined],
  ['stays among sounds', ['A 0-2', 'b 2-3, c 4-5'], 'c', 'up', ['A 0-2', 'c 4-5', 'b 2-3']],
  ['stays alone below pictures', ['A 0-2', 'b 2-3'], 'b', 'up', undefined],
] as const)('a clip that changes its row %s', (_, before, name, direction, after) => {
  addRows(...before)
  expect(moveClipToAdjacentTrack(engine, page, clips[name]!, direction)).toBe(after !== undefined)
  expect(rows()).toEqual(after ?? before)
})

test('a clip gets a row of its own unless it has one, and none leaves the background', () => {
  addRows('A 0-2', 'B 0-2, C 2-3')
  const move = (name: string, direction: 'up' | 'down') => moveClipToNewTrack(engine, page, clips[name]!, direction)
  expect([move('A', 'up'), move('B', 'down'), rows()]).toEqual([false, true, ['A 0-2', 'C 2-3', 'B 0-2']])
  const background = engine.block.getParent(clips.C!)!
  engine.block.setPageDurationSource(page, background)
  expect([move('C', 'up'), moveClipToAdjacentTrack(engine, page, clips.C!, 'up')]).toEqual([false, false])
})

test.each([
  ['out', 0.1, 'A 1-1.2'],
  ['out', -0.1, undefined],
  ['in', 0.1, undefined],
  ['in', -2, 'A 0-1.1'],
] as const)('of a clip of 0.1 s the %s point is moved by %d', (edge, step, after) => {
  addRows('A 1-1.1')
  expect(trimClipEdgeByStep(engine, page, clips.A!, step, edge)).toBe(after !== undefined)
  expect(rows()).toEqual([after ?? 'A 1-1.1'])
})

test('a clip is trimmed as far as its sound lasts, and its sound with it', async () => {
  const { block } = engine
  addRows('a 1-3')
  const clip = clips.a!
  block.setString(clip, 'audio/fileURI', silence)
  expect(trimClipEdgeByStep(engine, page, clip, 9, 'out'), 'not loaded yet').toBe(true)
  block.setDuration(clip, 2)
  await block.forceLoadAVResource(clip)
  block.setTrimOffset(clip, 0.04)
  const trim = (step: number, edge: 'in' | 'out') => [
    trimClipEdgeByStep(engine, page, clip, step, edge),
    ...[block.getTimeOffset(clip), block.getDuration(clip), block.getTrimOffset(clip)].map(shown),
  ]
  expect(trim(-0.1, 'in')).toEqual([true, 0.96, 2.04, 0])
  expect(trim(-0.1, 'in')).toEqual([false, 0.96, 2.04, 0])
  expect(trim(9, 'out')).toEqual([true, 0.96, 4, 0])
  expect(trim(0.1, 'out')).toEqual([false, 0.96, 4, 0])
  expect(block.getTrimLength(clip)).toBeCloseTo(4)
})
