/*
 * Checks the plain functions behind the layer list without drawing anything. The tests of placing,
 * active groups and keys share one outline of ten lines, read once into rows and once more into
 * placed, and none of them changes it. Names stand in for ids in the tables, so that expectations
 * can be read against the outline.
 */
import { expect, test } from 'vitest'
import { outline } from '../testing/outline'
import { activeGroup } from './activeGroup'
import { keyRows } from './keyRows'
import { layerListKeyAction } from './layerListKeyAction'
import { placeRows } from './placeRows'
import { survivingNeighbour } from './survivingNeighbour'

const rows = outline(`
  P1
   G1
    a
    G2
     b
   T1
    c
   d
  P2
   e`)
const placed = placeRows(rows)
/**
 * Ids count the lines from 1, so P1 has id 1 and index 0.
 */
const nameOf = ({ id }: { readonly id: number }) => rows[id - 1]!.name
/**
 * Gives -1 for a name that isn't there, such as the empty one; rows[-1] is then undefined, which
 * means no active page.
 */
const named = (name: string) => rows.findIndex((row) => row.name === name)

test('the tree is read from the depths of its lines', () => {
  const told = placed.map(({ node, parent, position, siblings, isInTrack }) =>
    [nameOf(node), parent && `in ${nameOf(parent.node)}`, `${position}/${siblings.size}`, isInTrack && 'a clip']
      .filter(Boolean)
      .join(' '),
  )
  expect(told).toEqual([
    'P1 1/2',
    'G1 in P1 1/3',
    'a in G1 1/2',
    'G2 in G1 2/2',
    'b in G2 1/1',
    'T1 in P1 2/3',
    'c in T1 1/1 a clip',
    'd in P1 3/3',
    'P2 2/2',
    'e in P2 1/1',
  ])
})

// With c selected nothing is active: its parent T1 is a track and P1 a page, so no group is found
// around it. P2 alone brings in e only when it is selected as well as active.
test.each([
  ['', undefined, []],
  ['', 'P2', ['P2']],
  ['a', 'P1', ['P1', 'G1', 'a', 'G2', 'b']],
  ['b', undefined, ['G2', 'b']],
  ['c', undefined, []],
  ['P2', 'P2', ['P2', 'e']],
])('with "%s" selected on %s, the person works in %o', (selected, activePage, expected) => {
  const selection = new Set(selected ? [rows[named(selected)]!.id] : [])
  const isIn = activeGroup(placed, selection, rows[named(activePage ?? '')]?.id)
  expect(placed.filter((row) => isIn.has(row)).map(({ node }) => nameOf(node))).toEqual(expected)
})

test.each([
  ['a', 'ArrowDown', 'focusAndSelect G2'],
  ['a', 'Shift+ArrowDown', 'extendSelection G2'],
  ['a', 'Shift+Alt+ArrowDown', 'arrange backward'],
  ['P1', 'Shift+Alt+ArrowUp', 'arrange forward'],
  ['P1', 'ArrowUp', ''],
  ['e', 'ArrowDown', ''],
  ['G1', 'ArrowRight', 'focusAndSelect a'],
  ['a', 'ArrowRight', ''],
  ['G1', 'ArrowLeft', 'collapse G1'],
  ['d', 'ArrowLeft', 'focusAndSelect P1'],
  ['d', 'Shift+Home', 'extendSelection P1'],
  ['d', 'End', 'focusAndSelect e'],
  ['d', ' ', 'focusAndSelect d'],
  ['d', 'F2', 'rename d'],
  ['d', 'F10', ''],
  ['d', 'Shift+F10', 'openMenu d'],
  ['d', ']', 'arrange front'],
  ['d', 'Control+]', ''],
  ['d', '[', 'arrange back'],
  ['d', 'Meta+a', 'selectAll'],
  ['d', 'Control+A', 'selectAll'],
  ['d', 'a', ''],
])('on %s, %s does "%s"', (name, combination, expected) => {
  // The last piece after a plus is the key, those before it are modifiers: "Shift+Alt+ArrowDown"
  // holds two.
  const held = (modifier: string) => combination.includes(`${modifier}+`)
  const action = layerListKeyAction(
    {
      key: combination.split('+').at(-1)!,
      shiftKey: held('Shift'),
      altKey: held('Alt'),
      ctrlKey: held('Control'),
      metaKey: held('Meta'),
    },
    rows,
    named(name),
  )
  const about = action && ('id' in action ? rows[action.id - 1]!.name : 'to' in action ? action.to : '')
  expect([action?.type, about].filter(Boolean).join(' ')).toBe(expected)
})

test('a collapsed row opens by ArrowRight, and ArrowLeft leads from it to its parent', () => {
  const collapsed = outline(`
    P
     G+`)
  const press = (key: string) =>
    layerListKeyAction({ key, shiftKey: false, altKey: false, ctrlKey: false, metaKey: false }, collapsed, 1)
  expect(press('ArrowRight')).toEqual({ type: 'expand', id: 2 })
  expect(press('ArrowLeft')).toEqual({ type: 'focusAndSelect', id: 1 })
})

// The next row that is left wins, otherwise the nearest one before: with 3 lost and only 1 left,
// the search goes back past 2, which is gone too.
test.each([
  [[1, 2, 3], [1, 3], 2, 3],
  [[1, 2, 3, 4], [1], 3, 1],
  [[1], [], 1, undefined],
])('of %o only %o are left: after %i comes %s', (before, left, lost, expected) => {
  expect(survivingNeighbour(before, new Set(left), lost)).toBe(expected)
})

// In the second case x takes over a, c keeps its own row, y takes d from behind it, and z finds
// nothing left and gets a new row. Taking b for y would put it after c, so rows passed once are no
// longer on offer.
test.each([
  ['after a jump', 'a b c', 'x y z', 'a b c'],
  ['around a row that stays', 'a b c d', 'x c y z', 'a c d +'],
  ['but not of a row that is bound', 'a b! c', 'x y z', 'a c +'],
  ['but not where rows would have to move', 'b c d', 'a b c', '+ b c'],
  ['but not of those that are only sorted', 'a b c', 'c b a', 'c b a'],
])('%s, layers take the places of others', (_, before, after, expected) => {
  const shown = before.split(' ').map((name, key) => ({ id: name.charCodeAt(0), key, isBound: name.endsWith('!') }))
  const ids = after.split(' ').map((name) => name.charCodeAt(0))
  const rows = keyRows(shown, ids, (id) => ({ id, key: -1, isBound: false }))
  expect(rows.map(({ id }) => id)).toEqual(ids)
  // A key is the index of the row's former name, so it tells whose row a layer has now; -1 finds
  // no name and shows as a plus.
  expect(rows.map(({ key }) => before.split(' ')[key]?.charAt(0) ?? '+').join(' ')).toBe(expected)
})
