/*
 * Finds the nearest of a fixed table of sample colours by `colorDistance` and returns that
 * sample's English and German names together. The match is relative, so a colour far from all the
 * samples still gets the name of the closest one.
 */
import { colorDistance } from 'basics/colors'
import type { Translated } from '../../design/plan/DesignPlan'

/**
 * A name may have several samples, which widens the range it catches: '#111114' and '#28282b' both
 * give "black", '#f6efe2' and '#ead9c0' both give "cream".
 */
const names: readonly (readonly [color: string, en: string, de: string])[] = [
  ['#ffffff', 'white', 'weiß'],
  ['#111114', 'black', 'schwarz'],
  ['#28282b', 'black', 'schwarz'],
  ['#8b8f94', 'grey', 'grau'],
  ['#d8dadc', 'light grey', 'hellgrau'],
  ['#4a4e54', 'dark grey', 'dunkelgrau'],
  ['#f6efe2', 'cream', 'creme'],
  ['#ead9c0', 'cream', 'creme'],
  ['#d2bd9a', 'beige', 'beige'],
  ['#7b5136', 'brown', 'braun'],
  ['#3a2518', 'dark brown', 'dunkelbraun'],
  ['#cf2e2e', 'red', 'rot'],
  ['#7a1f35', 'dark red', 'dunkelrot'],
  ['#f0a3a0', 'light red', 'hellrot'],
  ['#e8702a', 'orange', 'orange'],
  ['#f0b429', 'yellow', 'gelb'],
  ['#fbe7a6', 'light yellow', 'hellgelb'],
  ['#4f8a4a', 'green', 'grün'],
  ['#24402c', 'dark green', 'dunkelgrün'],
  ['#1e2a1a', 'dark green', 'dunkelgrün'],
  ['#bcd8b8', 'light green', 'hellgrün'],
  ['#8fa68a', 'green', 'grün'],
  ['#1f8a8c', 'turquoise', 'türkis'],
  ['#a9dcd8', 'light turquoise', 'helltürkis'],
  ['#2f6fb0', 'blue', 'blau'],
  ['#1b3358', 'dark blue', 'dunkelblau'],
  ['#10283a', 'dark blue', 'dunkelblau'],
  ['#b5cdea', 'light blue', 'hellblau'],
  ['#7050b8', 'purple', 'lila'],
  ['#352050', 'dark purple', 'dunkellila'],
  ['#3b1830', 'dark purple', 'dunkellila'],
  ['#cdc3ec', 'light purple', 'helllila'],
  ['#e0457b', 'pink', 'pink'],
  ['#f7c3d4', 'light pink', 'rosa'],
]

/** What people call a colour: the name of the one that looks most like it. */
export function colorName(color: string): Translated<string> {
  // `toSorted` works on a copy, so the shared table keeps its order. The sort is stable: at equal
  // distance the earlier row wins. The empty strings only satisfy the type, as the table has rows.
  const [[, en, de] = ['', '', '']] = names.toSorted(
    ([one], [other]) => colorDistance(one, color) - colorDistance(other, color),
  )
  return { en, de }
}
