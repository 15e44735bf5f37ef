/*
 * Merges the tables of subjects into one object, keyed by the name of each subject, and passes on
 * their common type, so that importers need just this module. The tables are spread in order:
 * should two hold the same key, the value of the later one replaces the earlier.
 */
import { animals } from './animals'
import { baked } from './baked'
import { celebrations } from './celebrations'
import { clothes } from './clothes'
import { dishes } from './dishes'
import { drinks } from './drinks'
import { furred } from './furred'
import { home } from './home'
import { music } from './music'
import { people } from './people'
import { places } from './places'
import { plants } from './plants'
import { produce } from './produce'
import type { Subject } from './Subject'
import { signs } from './signs'
import { sport } from './sport'
import { tools } from './tools'
import { travel } from './travel'
import { winged } from './winged'

/** Things that stand or float in a picture, each by its name. */
export const subjects = {
  ...drinks,
  ...dishes,
  ...baked,
  ...produce,
  ...plants,
  ...furred,
  ...winged,
  ...animals,
  ...people,
  ...signs,
  ...celebrations,
  ...music,
  ...sport,
  ...tools,
  ...clothes,
  ...home,
  ...places,
  ...travel,
}

export type { Subject }
