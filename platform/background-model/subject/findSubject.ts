import type { Colors } from '../Colors'
import { framed, type Region, sizeOf } from '../Plane'
import { guessPeople } from '../people/guessPeople'
import type { Network } from '../people/readNetwork'
import { certaintyOf, isOne, isScenery } from './certaintyOf'
import { closerFrame, coverage, difference, overlap } from './comparing'
import { findPainted, type Painted } from './findPainted'
import { isOnPaper } from './ground'
import { guessBehindSteps, guessOtherColors } from './guessThings'
import { isMixedUp } from './isMixedUp'
import { isPainted } from './isPainted'
import { withoutLightOnGround } from './lightOnGround'
import { bondsOf, type Guess, partByColors } from './partByColors'
import { withoutDust, withoutHoles, withoutLines } from './tidy'

/** Below these a result would be a mistake more often than not. People are known by more than their colours, and paper hides little. */
const sureOfPeople = 0.35
const sureOnPaper = 0.45
const sureOfThings = 0.52

/** Of the agreement of two ways that began differently. */
const sureOfBoth = 0.5

/** How much a second look may differ from the first. The network for people wavers a little. */
const samePersons = 0.08
const sameThings = 0.04

/** How much a way by colours has to find of what the outlines in a painting say, and both ways where its edge cuts that off. */
const sameAsOutlined = 0.7
const sameAsCutOff = 0.9

type Way = (colors: Colors) => Guess | undefined

interface Found {
  readonly way: Way
  readonly thing: Region
  readonly isOnPaper: boolean
  readonly isScenery: boolean
  readonly certainty: number
  readonly isDoubted: boolean
}

/**
 * What the picture is about: its people, or else the things that stand out most clearly. Nothing where that isn't clear: a person
 * forgives a refusal sooner than half a thing.
 */
export function findSubject(colors: Colors, people: Network): Region | undefined {
  const isPainting = isPainted(colors)
  if (isPainting) {
    const painted = findPainted(colors)
    if (!isOnPaper(colors, painted.thing)) return isSeenByColors(painted, colors) ? painted.thing : undefined
  }
  const likely = findPersons(colors, people)
  // Painted balloons and records pass for heads.
  const persons = likely?.isOnPaper || !isPainting ? likely : undefined
  if (persons && !persons.isOnPaper && !persons.isDoubted) return persons.thing
  const things = findThings(colors, isPainting)
  if (things && (!persons || coverage(things, persons.thing) > 0.95)) return things
  // Of drawn people the network knows no more than the faces, and white shirts before white are told by it alone.
  return persons?.isOnPaper ? persons.thing : undefined
}

function isSeenByColors({ thing, isClear, isCutOff }: Painted, colors: Colors): boolean {
  if (!isClear) return false
  const seen: number[] = []
  for (const way of [guessBehindSteps, guessOtherColors]) {
    const found = follow(way, colors)
    seen.push(found ? overlap(found.thing, thing) : 0)
  }
  return isCutOff ? Math.min(...seen) > sameAsCutOff : Math.max(...seen) > sameAsOutlined
}

function findPersons(colors: Colors, people: Network): Found | undefined {
  const persons = follow((colors) => guessPeople(colors, people), colors)
  const isClear = persons && persons.certainty > (persons.isOnPaper ? sureOnPaper : sureOfPeople)
  return isClear && isFoundAgain(persons, colors, samePersons) ? persons : undefined
}

function findThings(colors: Colors, isPainting: boolean): Region | undefined {
  const one = follow(guessBehindSteps, colors)
  const other = follow(guessOtherColors, colors)
  const clear = [one, other].filter(
    (found) => found !== undefined && found.certainty > (found.isOnPaper ? sureOnPaper : sureOfThings),
  ) as Found[]
  if (clear.some(({ isScenery }) => isScenery)) return undefined
  // Of two that are nearly as sure the larger is better: things are missed more often than made up.
  const rank = ({ thing, certainty }: Found) => certainty * sizeOf(thing) ** 0.25
  const [best] = clear.sort((one, other) => rank(other) - rank(one))
  if (!best) return undefined
  if (isPainting ? !best.isOnPaper : isMixedUp(colors, best.thing, best.isOnPaper)) return undefined
  if (one && other && agreement(one, other) > sureOfBoth) return best.thing
  const doubted = best === one ? other : one
  if (doubted && isHalfOf(best, doubted)) return undefined
  // Several may be things and parts of the scene: a boat and clouds.
  const belongTogether = best.isOnPaper || isOne(best.thing)
  return belongTogether && isFoundAgain(best, colors, sameThings) ? best.thing : undefined
}

/** Whether the other way, though less sure, takes a thing for a small part of one. */
const isHalfOf = (found: Found, other: Found): boolean =>
  other.certainty > found.certainty / 2 &&
  sizeOf(other.thing) > 2 * sizeOf(found.thing) &&
  coverage(other.thing, found.thing) > 0.9

const agreement = (one: Found, other: Found): number =>
  Math.sqrt(one.certainty * other.certainty) * overlap(one.thing, other.thing)

function follow(way: Way, colors: Colors): Found | undefined {
  const guess = way(colors)
  const parting = guess && partByColors(colors, bondsOf(colors), guess)
  if (!parting) return undefined
  // On paper every line and dot is meant.
  const isDrawing = isOnPaper(colors, parting.thing)
  const whole = withoutHoles(colors, parting.thing, isDrawing)
  const things = isDrawing ? whole : withoutLines(withoutLightOnGround(colors, whole))
  const thing = isDrawing ? whole : withoutDust(colors, things)
  return {
    way,
    thing,
    isOnPaper: isDrawing,
    isScenery: isScenery(things, isDrawing),
    certainty: certaintyOf(colors, { ...parting, thing }),
    isDoubted: guess.isDoubted === true,
  }
}

/** What is made up by chance changes with what else is in the picture. */
function isFoundAgain({ way, thing }: Found, colors: Colors, mostDifferent: number): boolean {
  const frame = closerFrame(thing)
  const again = follow(way, framed(colors, frame))
  return again !== undefined && difference(framed(thing, frame), again.thing) < mostDifferent
}
