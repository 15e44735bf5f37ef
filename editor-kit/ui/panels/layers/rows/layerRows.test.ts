/*
 * Checks how a press on a row changes the selection, using plain rows without an engine. Each case
 * gives the selection and anchor before, the row pressed, the mode and the selection expected
 * after.
 */
import { expect, test } from 'vitest'
import type { LayerTreeRow } from './layerTreeSections'
import { selectLayerRows } from './selectLayerRows'

/**
 * A row whose id equals its pageId is the page itself, open and at depth 0; others are leaves at
 * depth 1.
 */
const row = (id: number, pageId: number): LayerTreeRow => ({
  id,
  pageId,
  kind: id === pageId ? 'page' : 'leaf',
  depth: Number(id !== pageId),
  hasChildren: id === pageId,
  isExpanded: id === pageId,
  isLocked: false,
  isLockedByAncestor: false,
  isHiddenByAncestor: false,
})
/**
 * Page 1 with three layers, then page 2 with one.
 */
const rows = [row(1, 1), row(11, 1), row(12, 1), row(13, 1), row(2, 2), row(21, 2)]

test.each([
  ['a row of another page is selected alone', [11], 11, 21, 'toggle', [21]],
  ['a page is selected without what is on it', [11], 11, 1, 'range', [1]],
  ['one more is selected, in the order of the list', [13], 13, 11, 'toggle', [11, 13]],
  ['a range goes from where the last press was', [13], 13, 11, 'range', [11, 12, 13]],
  ['a second press takes a row out', [11, 12], 12, 12, 'toggle', [11]],
] as const)('%s', (_, selected, anchor, id, mode, after) => {
  expect(selectLayerRows(rows, { selected, anchor }, id, mode)?.selected).toEqual(after)
})
