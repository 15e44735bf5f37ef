import type { Colors } from '../Colors'
import type { Pause } from '../Pause'
import type { Region } from '../Plane'
import { guessPeople } from '../people/guessPeople'
import type { Network } from '../people/readNetwork'
import { certaintyOf, isOne, isScenery } from './certaintyOf'
import { isOnPaper } from './ground'
import { guessBehindSteps, guessOtherColors } from './guessThings'
import { bondsOf, type Guess, partByColors } from './partByColors'
import { tidied } from './tidied'

/** Below these a result would be a mistake more often than not. People are known by more than their colours. */
const sureOfPeople = 0.25
const sureOfOneThing = 0.38
const sureOfManyThings = 0.8

interface Found {
  readonly thing: Region
  readonly certainty: number
}

/** What the picture is about: its people, or else the things that stand out most clearly. Nothing where that isn't clear. */
export async function findSubject(colors: Colors, people: Network, pause: Pause): Promise<Region | undefined> {
  const bonds = bondsOf(colors)
  const follow = async (guess: Guess | undefined): Promise<Found | undefined> => {
    const parting = guess && (await partByColors(colors, bonds, guess, pause))
    if (!parting) return undefined
    const thing = tidied(colors, parting.thing)
    return { thing, certainty: certaintyOf(colors, { ...parting, thing }) }
  }
  const persons = await follow(await guessPeople(colors, people, pause))
  if (persons && persons.certainty > sureOfPeople) return persons.thing
  const [surest] = [await follow(guessBehindSteps(colors)), await follow(guessOtherColors(colors))]
    .filter((found) => found !== undefined)
    .sort((one, other) => other.certainty - one.certainty)
  if (!surest || isScenery(surest.thing)) return undefined
  const isClear = isOne(surest.thing) || isOnPaper(colors, surest.thing)
  return surest.certainty > (isClear ? sureOfOneThing : sureOfManyThings) ? surest.thing : undefined
}
