import type { Colors } from '../Colors'
import type { Pause } from '../Pause'
import type { Region } from '../Plane'
import { guessPeople } from '../people/guessPeople'
import type { Network } from '../people/readNetwork'
import { certaintyOf, isOne, isScenery } from './certaintyOf'
import { isOnPaper } from './ground'
import { guessBehindSteps, guessOtherColors } from './guessThings'
import { bondsOf, type Guess, partByColors } from './partByColors'
import { withoutDust, withoutHoles, withoutLines } from './tidy'

/** Below these a result would be a mistake more often than not. People are known by more than their colours. */
const sureOfPeople = 0.28
const sureOfOneThing = 0.48
const sureOfManyThings = 0.65

interface Found {
  readonly thing: Region
  readonly isScenery: boolean
  readonly certainty: number
}

/** What the picture is about: its people, or else the things that stand out most clearly. Nothing where that isn't clear. */
export async function findSubject(colors: Colors, people: Network, pause: Pause): Promise<Region | undefined> {
  const bonds = bondsOf(colors)
  const follow = async (guess: Guess | undefined): Promise<Found | undefined> => {
    const parting = guess && (await partByColors(colors, bonds, guess, pause))
    if (!parting) return undefined
    const whole = withoutHoles(colors, parting.thing)
    // On paper every line and dot is meant.
    const things = isOnPaper(colors, whole) ? whole : withoutLines(whole)
    const thing = things === whole ? whole : withoutDust(colors, things)
    return { thing, isScenery: isScenery(things), certainty: certaintyOf(colors, { ...parting, thing }) }
  }
  const persons = await follow(await guessPeople(colors, people, pause))
  // Before paper a drawing is easily taken for people, and real ones are told apart well.
  if (persons && persons.certainty > (isOnPaper(colors, persons.thing) ? sureOfOneThing : sureOfPeople))
    return persons.thing
  const isClear = ({ thing, certainty }: Found) =>
    certainty > (isOne(thing) || isOnPaper(colors, thing) ? sureOfOneThing : sureOfManyThings)
  const things = [await follow(guessBehindSteps(colors)), await follow(guessOtherColors(colors))]
    .filter((found) => found !== undefined)
    .filter(isClear)
  if (things.some(({ isScenery }) => isScenery)) return undefined
  // Of two that are nearly as sure the larger is better: things are missed more often than made up.
  const rank = ({ thing, certainty }: Found) => certainty * sizeOf(thing) ** 0.25
  return things.sort((one, other) => rank(other) - rank(one))[0]?.thing
}

const sizeOf = (thing: Region): number => thing.values.reduce((sum, isThing) => sum + isThing, 0)
