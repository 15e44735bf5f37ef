/*
 * Gathers the paintings into one list, whose order is the order in which they are painted.
 */
import { agents } from './agents'
import { bonsai } from './bonsai'
import { koi } from './koi'
import type { Painting } from './paint'
import { paperPlane } from './paperPlane'
import { rakedSand } from './rakedSand'
import { sunrise } from './sunrise'

export const paintings: readonly Painting[] = [bonsai, paperPlane, rakedSand, koi, sunrise, agents]
