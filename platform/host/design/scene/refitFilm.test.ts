/*
 * Checks how a film that was changed by hand follows a new plan. Each test lays out a film, reads
 * it back with planAsEdited, derives the next plan from that and lets followPlan change the same
 * scene in place. Blocks added by hand must be in the scene before planAsEdited reads it. The
 * tests keep hold of those blocks and read their new times afterwards.
 */
import { appendChild, type Block, childrenOf } from 'platform/engine-module/scene-form'
import { expect, test } from 'vitest'
import { composePages } from '../composePages'
import { withLength } from '../film/cut'
import type { DesignPlan } from '../plan/DesignPlan'
import { planFromMessage } from '../plan/planFromMessage'
import { followPlan } from './followPlan'
import { make } from './make'
import { pagesIn } from './OpenScene'
import { planAsEdited } from './planAsEdited'
import { layOutScene, type SceneFiles } from './writeScene'

const pictures = ['a', 'b', 'c'].map((digit) => `${digit.repeat(64)}.png`)
/**
 * Clips are keyed by the name of the picture they were filmed from; the seconds say how much
 * material each has.
 */
const clipsOf = (seconds: number) =>
  Object.fromEntries(pictures.map((name) => [name, { file: name.replace('png', 'mp4'), ratio: 9 / 16, seconds }]))
const font = { uri: '', subFamily: 'Bold', weight: 'bold', style: 'normal' } as const
const filesOf = ({ pictures, clips }: DesignPlan): SceneFiles => ({
  pictures,
  clips,
  fontOf: () => ({ typeface: { name: 'DM Sans', fonts: [] }, ...font }),
  fileOf: (name) => name,
})

/**
 * Gives start and end instead of start and length, rounded to a tenth because cuts fall on
 * fractions of a second.
 */
const times = (blocks: readonly Block[]) =>
  blocks.map(({ values }) =>
    [values.timeOffset, values.timeOffset + values['playback/duration']].map((time) => Number(time.toFixed(1))),
  )

// Each case names the seconds asked for, the seconds of material in each clip, the expected clips
// and the expected caption. Neighbouring clips overlap by about half a second, so three clips of 4
// seconds reach only 3 × 4 − 2 × 0.5 = 11 when 12 are asked for. The caption falls within the
// second clip in every case.
test.each([
  // Its pictures are filmed anew, for as long as they are needed.
  [
    'longer, with another picture',
    14,
    11,
    [
      [0, 3.8],
      [3.3, 7.1],
      [6.6, 10.5],
      [10, 14],
    ],
    [5.2, 6.9],
  ],
  [
    'shorter',
    6,
    4,
    [
      [0, 2.3],
      [1.8, 4.2],
      [3.7, 6],
    ],
    [3, 3.9],
  ],
  [
    'as long as its clips allow',
    12,
    4,
    [
      [0, 4],
      [3.5, 7.5],
      [7, 11],
    ],
    [5.5, 7.2],
  ],
])('a film gets %s, and a caption stays with its picture', (_, seconds, material, clips, caption) => {
  const made: DesignPlan = { ...planFromMessage('A video for the harbour run'), pictures, clips: clipsOf(4) }
  const open = layOutScene(composePages(made), made, filesOf(made))
  const page = pagesIn(open)[0]!
  const track = make(open.blocks, 'captionTrack')
  // From the middle of the film to the second cut.
  const said = make(open.blocks, 'caption', { timeOffset: 5, 'playback/duration': 6.583 - 5 })
  appendChild(open.blocks, page, track)
  appendChild(open.blocks, track, said)

  const edited = planAsEdited(open, made)
  // The length is set on the edited plan, so that changes made by hand carry over; the clips are
  // then replaced by those with this case's material.
  const next = { ...withLength(edited, seconds), clips: clipsOf(material) }
  followPlan(open, { made, edited, next }, filesOf(next))
  const story = childrenOf(open.blocks, page).find(({ values }) => values.name === 'Story clips')!
  expect(times(childrenOf(open.blocks, story))).toEqual(clips)
  expect(times([said])).toEqual([caption])
  // The page must end with its last clip, which may be earlier than the seconds asked for: 11
  // instead of 12 in the last case.
  expect(page.values['playback/duration']).toBeCloseTo(clips.at(-1)![1]!)
  expect(times(childrenOf(open.blocks, page).filter(({ type }) => type.name === 'text')).at(-1)![1]).toBe(
    clips.at(-1)![1],
  )
})

// The voice runs from 3 to 8. A film of 6 seconds has to move it to 6 − 5 = 1 to keep all of it;
// one of 14 has room and leaves it at 3.
test.each([
  [6, 1, 5],
  [14, 3, 5],
])('a voice of the person’s own is heard whole in a film of %s seconds', (seconds, from, length) => {
  const made: DesignPlan = { ...planFromMessage('A video for the harbour run'), pictures, clips: clipsOf(8) }
  const open = layOutScene(composePages(made), made, filesOf(made))
  const page = pagesIn(open)[0]!
  const voice = make(open.blocks, 'audio', { timeOffset: 3, 'playback/duration': 5, 'audio/fileURI': 'buffer://voice' })
  appendChild(open.blocks, page, voice)
  const edited = planAsEdited(open, made)
  const next = withLength(edited, seconds)
  followPlan(open, { made, edited, next }, filesOf(next))
  expect(voice.values['playback/duration']).toBe(length)
  expect(Math.round(voice.values.timeOffset)).toBe(from)
})

test('a film of the time when its pictures stood still gets clips with other pictures, and no others', () => {
  // Without clips in the plan, the first layout shows all three pictures as stills.
  const made: DesignPlan = { ...planFromMessage('A video for the harbour run'), pictures }
  const open = layOutScene(composePages(made), made, filesOf(made))
  const edited = planAsEdited(open, made)
  const other = `${'d'.repeat(64)}.png`
  const clip = { file: other.replace('png', 'mp4'), ratio: 9 / 16, seconds: 4 }
  // Clips are on offer for the old pictures too, so the test can tell whether those wrongly begin
  // to move. The call to with copies the list and leaves the shared one as it was.
  const next = { ...edited, pictures: pictures.with(0, other), clips: { ...clipsOf(4), [other]: clip } }
  followPlan(open, { made, edited, next }, filesOf(next))
  // Counts only fills that have a host and are not plain colours.
  const fills = [...open.blocks.all()].flatMap(({ type, values }) =>
    values.host && type.name.startsWith('fill/') && type.name !== 'fill/color' ? type.name : [],
  )
  // Two stills remain and only the exchanged picture became a video; sorting makes the order of
  // blocks irrelevant.
  expect(fills.sort()).toEqual(['fill/image', 'fill/image', 'fill/video'])
})
