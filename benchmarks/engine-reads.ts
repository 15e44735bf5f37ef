import { BlockAPI } from 'editor-kit/api'
import { Reactor } from 'editor-kit/engine'
import { startEngine } from 'platform/engine-module/testing'
import type { Figure } from 'tools/bench'
import { fastest } from './measuring/least'

const blockCount = 500
const rounds = 400

/** An interface reads engine values by the hundred after each frame: what the typed API adds to each of them. */
export default async function measure(): Promise<Figure[]> {
  const { native } = await startEngine()
  const plain = new BlockAPI(native)
  const ids = Array.from({ length: blockCount }, () => plain.create('graphic'))
  const followed = new BlockAPI(native)
  const reactor = new Reactor('Transform')
  reactor.decorateObject(followed)
  const reaction = reactor.createReaction()
  reaction.subscribe(() => {})

  const readAll = (read: (id: number) => number) => () => {
    for (const id of ids) read(id)
  }
  const bare = readAll((id) => {
    const result = native.getPositionX(id)
    const value = result.value()
    result.delete()
    return value
  })
  const checked = readAll((id) => plain.getPositionX(id))
  const outside = readAll((id) => followed.getPositionX(id))
  const inside = () => {
    // A change makes every kept value stale, so that each is read again.
    followed.setVisible(ids[0]!, true)
    reaction.track(outside)
  }
  const [floor, ...costs] = await fastest([bare, checked, outside, inside], rounds)
  const names = ['A checked read', 'The same where reads can be followed', 'The same while a reaction follows it']
  return costs.map((cost, index) => ({
    name: `${names[index]}, to the bare engine call`,
    ratio: cost / floor,
    limit: index < 2 ? 4 : 8,
  }))
}
