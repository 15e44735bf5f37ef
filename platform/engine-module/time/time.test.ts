/*
 * Checks when clips are seen and how their times follow from tracks, groups, transitions and page
 * lengths, by calling a running engine and comparing the numbers or pixels that come back. One
 * engine serves all tests here, while `page` is replaced before each of them, so the helpers read
 * both from module variables and work only once the hooks have run. Within a test the steps build
 * on one another: the expected numbers hold just in the order written.
 */
import { beforeAll, beforeEach, expect, test } from 'vitest'
import { exportPicture, loadScene, saveScene, startEngine, type TestEngine } from '../testing/startEngine'

let engine: TestEngine
let page: number
beforeAll(async () => {
  engine = await startEngine()
})
beforeEach(() => {
  const { run } = engine
  page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 10, 10, undefined, false)
})

function addClip(parent: number, color: readonly [number, number, number], duration: number, offset = 0): number {
  const { run } = engine
  const clip = run.create('graphic')
  run.setShape(clip, run.createShape('rect'))
  run.setFill(clip, run.createFill('color'))
  run.setFillColorRGBA(clip, ...color, 1)
  run.setDuration(clip, duration)
  run.setTimeOffset(clip, offset)
  // Joined last, with its offset already set: an ordered track then replaces that offset, while a
  // free track keeps it.
  run.appendChild(parent, clip)
  return clip
}

function addTrack(isOrdered: boolean): number {
  const { run } = engine
  const track = run.create('track')
  run.appendChild(page, track)
  run.setBool(track, 'track/automaticallyManageBlockOffsets', isOrdered)
  return track
}

function addTransition(clip: number, duration: number): number {
  const { run } = engine
  const transition = run.createTransition('cross-fade')
  run.setDuration(transition, duration)
  run.setTransition(clip, transition)
  return transition
}

const [red, lime, blue] = [
  [1, 0, 0],
  [0, 1, 0],
  [0, 0, 1],
] as const

/**
 * Moves the clock of the page even when another block is exported, and leaves it there for what
 * the test asks next. The first three bytes are red, green and blue of the first pixel; divided by
 * 255 they compare directly with the colours above.
 */
async function colorAt(time: number, block = page): Promise<readonly number[]> {
  engine.run.setPlaybackTime(page, time)
  const pixels = await exportPicture(engine.native, block, 'application/octet-stream')
  return [...pixels.subarray(0, 3)].map((value) => value / 255)
}

test('an ordered track keeps its clips one behind the other and sets the length of its page', () => {
  const { run } = engine
  const track = addTrack(true)
  run.setPageDurationSource(page, track)
  const clips = [4, 2, 3].map((duration) => addClip(track, red, duration, 7))
  const offsets = () => clips.map((clip) => run.getTimeOffset(clip))
  // The offset of 7 given to each clip has no effect. Starts add up from the lengths before them:
  // 0, 0 + 4, 4 + 2, and the end at 6 + 3 = 9 is the length of page and scene.
  expect([...offsets(), run.getDuration(page), run.getTotalSceneDuration(run.findByType('scene')[0]!)]).toEqual([
    0, 4, 6, 9, 9,
  ])
  // Half of the shorter neighbour is the most that two clips can share.
  const transition = addTransition(clips[0]!, 5)
  // The overlap is min(5, 4 / 2, 2 / 2) = 1, so all that follows the first clip starts 1 earlier.
  expect([...offsets(), run.getDuration(page)]).toEqual([0, 3, 5, 8])
  run.setTimeOffset(clips[1]!, 20)
  run.insertChild(track, clips[2]!, 0)
  // The offset of 20 is ignored, as the track places its clips. The new order has lengths 3, 4, 2,
  // and the transition still takes 1 between the last two: 0, 3, 3 + 4 - 1 = 6, end 8.
  expect([...offsets(), run.getDuration(page)]).toEqual([3, 6, 0, 8])
  run.destroy(transition)
  run.setDuration(clips[2]!, 1)
  expect([...offsets(), run.getDuration(page)]).toEqual([1, 5, 0, 7])
  run.removePageDurationSource(track)
  run.destroy(clips[0]!)
  // Without a source the page keeps the length it had last, though the track has become shorter.
  expect(run.getDuration(page)).toBe(7)
  // A track on another page has nothing to say either.
  run.setPageDurationSource(page, track)
  expect(run.getDuration(page)).toBe(3)
  run.appendChild(run.create('page'), track)
  run.setDuration(clips[2]!, 9)
  expect(run.getDuration(page)).toBe(3)
})

test('in a free track, only clips that follow each other without a gap move with a transition', () => {
  const { run } = engine
  const track = addTrack(false)
  const clips = [0, 2, 4, 7].map((offset) => addClip(track, red, 2, offset))
  const offsets = () => clips.map((clip) => run.getTimeOffset(clip))
  run.addUndoStep()
  const transition = addTransition(clips[0]!, 0.5)
  // The first three clips touch, so the second and third both move by 0.5. The fourth stays at 7,
  // since a gap from 6 to 7 lay before it.
  expect(offsets()).toEqual([0, 1.5, 3.5, 7])
  run.setDuration(transition, 1)
  run.addUndoStep()
  expect(offsets()).toEqual([0, 1, 3, 7])
  // Both the transition and its longer duration came after the first undo step, so a single undo
  // takes back the two together, along with the offsets they moved.
  run.undo()
  expect(offsets()).toEqual([0, 2, 4, 7])
  run.redo()
  expect(offsets()).toEqual([0, 1, 3, 7])
  run.removeTransition(clips[0]!)
  expect(offsets()).toEqual([0, 2, 4, 7])
  // Where the gap is too short for them all, it goes.
  run.setTransition(clips[0]!, transition)
  expect(offsets()).toEqual([0, 1, 3, 7])
  run.setTimeOffset(clips[3]!, 5.5)
  run.removeTransition(clips[0]!)
  // The second and third clips go back by 1 to 2 and 4. The third then ends at 6, beyond the 5.5
  // where the fourth began, so that one is pushed to 6.
  expect(offsets()).toEqual([0, 2, 4, 6])
})

test('clips are seen in their time alone, within that of their groups; a page at its end shows its last picture', async () => {
  const { run } = engine
  run.setDuration(page, 6)
  // Starting at -1 this clip would be over at 1, yet red is expected at 1.9: a start before 0 is
  // not kept.
  addClip(page, red, 2, -1)
  const inner = addClip(page, lime, 9, 3)
  const other = addClip(page, blue, 1, 3)
  const group = run.group([inner, other])
  run.setTimeOffset(group, 2)
  run.setDuration(group, 4)
  run.setTimeOffset(inner, 1)
  run.setTimeOffset(other, 0)
  const seen = []
  // Offsets in the group count from its start at 2. Blue runs from 2 to 3, and lime from 3 until
  // the group ends at 6, although its own 9 seconds would reach 12. A time of 99 is held at the
  // page's end, 6.
  for (const time of [0, 1.9, 2, 2.9, 3, 6, 99]) seen.push(await colorAt(time))
  expect(seen).toEqual([red, red, blue, blue, lime, lime, lime])
  expect([run.getPlaybackTime(page), run.isVisibleAtCurrentPlaybackTime(other)]).toEqual([6, false])
  // Exported by itself, a clip is drawn even at a time when the page would not show it.
  expect(await colorAt(0, inner)).toEqual(lime)
  run.setDuration(page, 0)
  expect(run.isVisibleAtCurrentPlaybackTime(other)).toBe(true)
})

test('a clip is cut in two that go on from each other', async () => {
  const { run } = engine
  const clip = addClip(page, red, 6, 1)
  const fill = run.createFill('video')
  run.setFill(clip, fill)
  run.setTrimOffset(fill, 2)
  run.setTrimLength(fill, 6)
  run.setInAnimation(clip, run.createAnimation('fade'))
  run.setOutAnimation(clip, run.createAnimation('spin'))
  const options = { attachToParent: true, createParentTrackIfNeeded: true, selectNewBlock: true }
  const second = run.split(clip, 4, options)
  const timesOf = (id: number) => [
    run.getTimeOffset(id),
    run.getDuration(id),
    run.getTrimOffset(run.getFill(id)),
    run.getTrimLength(run.getFill(id)),
  ]
  // The cut at 4 counts from the clip's own start, so the second half begins at 1 + 4 = 5 on the
  // page. Its trim begins at 2 + 4 = 6, and the lengths of 6 divide into 4 and 2.
  expect([timesOf(clip), timesOf(second)]).toEqual([
    [1, 4, 2, 4],
    [5, 2, 6, 2],
  ])
  expect([clip, second].map((id) => run.isValid(run.getInAnimation(id)))).toEqual([true, false])
  expect([clip, second].map((id) => run.isValid(run.getOutAnimation(id)))).toEqual([false, true])
  expect(run.getChildren(run.getParent(clip))).toEqual([clip, second])
  expect(run.findAllSelected()).toEqual([second])
  // The first half now lasts 4, so the same cut would fall on its very end and leave nothing
  // behind it.
  expect(() => run.split(clip, 4, options)).toThrow('cannot be split')

  const text = await saveScene(engine)
  const other = await startEngine()
  await loadScene(other, text)
  // Saving what was loaded must give the same text, which shows that the halves, their trims and
  // animations survive the round trip.
  expect(await saveScene(other)).toBe(text)
  other.native.delete()
})

test('a group is cut in two with all that is in it', () => {
  const { run } = engine
  const members = [addClip(page, red, 2), addClip(page, lime, 4), addClip(page, blue, 2, 4)]
  const group = run.group([run.group(members.slice(0, 2)), members[2]!])
  const options = { attachToParent: true, createParentTrackIfNeeded: true, selectNewBlock: false }
  const second = run.split(group, 3, options)
  const timesIn = (id: number): unknown => {
    const inside = run.getChildren(id).map(timesIn)
    return [run.getTimeOffset(id), run.getDuration(id), ...inside]
  }
  // Each entry is offset, duration, then the children. Red ends at 2 and is absent from the second
  // half; blue starts at 4 and is absent from the first. Lime is cut into 3 and 1, and blue begins
  // at 4 - 3 = 1 in the new group.
  expect([group, second].map(timesIn)).toEqual([
    [0, 3, [0, 3, [0, 2], [0, 3]]],
    [3, 3, [0, 1, [0, 1]], [1, 2]],
  ])
})

test('a clip that is trimmed is seen instead of the one whose time it is, and of what lies in front', () => {
  const { run } = engine
  const below = addClip(page, blue, 4)
  const track = addTrack(false)
  const clips = [addClip(track, red, 2), addClip(track, lime, 2, 2), addClip(page, blue, 4), below]
  const seen = () => clips.map((clip) => run.isVisibleAtCurrentPlaybackTime(clip))
  const medium = run.createFill('video')
  run.setFill(clips[0]!, medium)
  run.setDuration(page, 4)
  run.setPlaybackTime(page, 3)
  expect(seen()).toEqual([false, true, true, true])
  run.setSoloPlaybackEnabled(medium, true)
  // Solo is set on the fill, but it is the clip that shows, at 3, after its own end at 2. The clip
  // beneath the track stays visible.
  expect(seen()).toEqual([true, false, false, true])
  run.setSoloPlaybackEnabled(medium, false)
  expect(seen()).toEqual([false, true, true, true])
})

test('a group lasts as long as its members, which keep their times', () => {
  const { run } = engine
  const members = [addClip(page, red, 9, 2), addClip(page, lime, 3, 4), addClip(page, blue, 2, 12)]
  const times = (...ids: readonly number[]) => ids.map((id) => [run.getTimeOffset(id), run.getDuration(id)])
  const before = times(...members)
  const inner = run.group(members.slice(0, 2))
  const outer = run.group([inner, members[2]!])
  // The outer group spans 2 to 14, the inner one 2 to 11. Members count from their group's start,
  // so lime at 4 becomes 2 and blue at 12 becomes 10.
  expect(times(outer, inner, ...members)).toEqual([
    [2, 12],
    [0, 9],
    [0, 9],
    [2, 3],
    [10, 2],
  ])
  run.ungroup(outer)
  run.ungroup(inner)
  expect(times(...members)).toEqual(before)
})

test('transitions stay between the clips that they join, in a group, out of it and after it', () => {
  const { run } = engine
  const track = addTrack(true)
  const clips = [1, 2, 3].map(() => addClip(track, red, 4)) as [number, number, number]
  const joined = clips.slice(0, 2).map((clip) => addTransition(clip, 1))
  const times = (ids: readonly number[]) => ids.map((id) => run.getTimeOffset(id))
  expect(times(clips)).toEqual([0, 3, 6])
  const group = run.group(clips.slice(0, 2))
  // The group lasts 4 + 4 - 1 = 7, and the transition to the third clip overlaps by 1, which keeps
  // that clip at 6.
  expect([times([group, clips[2]]), times(clips.slice(0, 2))]).toEqual([
    [0, 6],
    [0, 3],
  ])
  // The second transition led out of the group, so the group carries it now; ungrouping hands it
  // back to the second clip.
  expect([clips[0], group].map((id) => run.getTransition(id))).toEqual(joined)
  run.ungroup(group)
  expect([times(clips), clips.map((id) => run.isValid(run.getTransition(id)))]).toEqual([
    [0, 3, 6],
    [true, true, false],
  ])
  // It led to the one that stays.
  run.group([clips[0], clips[2]])
  expect(run.isValid(joined[0]!)).toBe(false)
})
