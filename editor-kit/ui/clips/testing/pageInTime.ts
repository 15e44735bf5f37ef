import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** Seconds. */
export type Times = readonly [start: number, duration: number]

/** An empty page, and ways to put clips on it. */
export function pageInTime({ block, scene }: TrelvoEngine) {
  const page = block.create('page')
  block.appendChild(scene.create(), page)

  function setTimes(id: BlockId, [start, duration]: Times): BlockId {
    block.setTimeOffset(id, start)
    block.setDuration(id, duration)
    return id
  }
  const timesOf = (id: BlockId): Times => [block.getTimeOffset(id), block.getDuration(id)]

  function addClip(times: Times, parent = page, type = 'graphic'): BlockId {
    const id = block.create(type)
    block.appendChild(parent, id)
    return setTimes(id, times)
  }
  /** A track whose clips stay where they are put. */
  function addTrack(...clips: readonly Times[]): readonly [track: BlockId, ...clips: BlockId[]] {
    const track = block.create('track')
    block.appendChild(page, track)
    block.setBool(track, 'track/automaticallyManageBlockOffsets', false)
    return [track, ...clips.map((times) => addClip(times, track))]
  }
  /** The members keep their numbers, which count from the group's beginning now. */
  function addGroup(times: Times, members: readonly BlockId[]): BlockId {
    const inside = members.map(timesOf)
    const group = block.group([...members])
    members.forEach((id, index) => void setTimes(id, inside[index]!))
    return setTimes(group, times)
  }
  return { page, setTimes, addClip, addTrack, addGroup, timesOf }
}
