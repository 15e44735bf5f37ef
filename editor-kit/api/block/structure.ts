/*
 * Declares the methods that create, name, select, group, find, load and nest blocks, along with
 * shapes and variable bindings, as a table for `describeMethods`. Most rules sit in the parameter
 * descriptions: the index of `insertChild`, for one, may be 0 or 1.5 but not -1. Loading is the
 * part that ends later: from a string it is `promised`, from a URL `abortable`, and `from` maps
 * the short names to the engine's longer ones.
 */
import { min, number as numberSchema } from 'superstruct'
import { call, read, readAlways, write } from '../frame/methods/Description'
import { describeMethods } from '../frame/methods/EngineAPI'
import {
  block,
  blockOrNull,
  blocks,
  flag,
  index,
  matching,
  number,
  someBlocks,
  text,
  unchecked,
} from '../frame/methods/parameters'

/**
 * Not used for every block argument: `ungroup`, `enterGroup`, `exitGroup` and the parent and child
 * of `insertChild` and `appendChild` are described as plain numbers, so a change to this check
 * passes them by.
 */
const id = block('id')
/**
 * `isGroupable` uses this list, but `group` itself is described with `someBlocks`; `isCombinable`
 * and `combine` share this one.
 */
const ids = blocks('ids')
/**
 * Covers blocks, fills and shapes alike, and the search by type.
 */
const type = text('type')
/**
 * Needed only to set a binding; reading or removing one goes by block and property.
 */
const key = text('key')
const property = text('property')

/** Blocks as such: made, named, selected, grouped, found and nested. */
export const structureMethods = describeMethods({
  create: write(type),
  createFill: write(type),
  duplicate: write(id, unchecked('attachToParent').or(true)),
  destroy: write(id),
  createStandIns: write(ids, flag('ofStep').or(false)),
  getStandIn: read(id),
  isValid: read(id),
  getType: read(id),
  getKind: read(id),
  setKind: write(id, unchecked('kind')),
  getName: read(id),
  setName: write(id, text('name')),
  getUUID: read(id),
  isVisible: read(id),
  setVisible: write(id, flag('visible')),
  isClipped: read(id),
  setClipped: write(id, flag('clipped')),

  select: write(id),
  setSelected: write(id, flag('selected')),
  isSelected: read(id),
  findAllSelected: read(),

  isGroupable: read(ids),
  group: write(someBlocks('ids')),
  ungroup: write(number('id')),
  enterGroup: write(number('id')),
  exitGroup: write(number('id')),
  isCombinable: read(ids),
  combine: write(ids, text('op')),

  findByName: read(text('name')),
  findByType: read(type),
  findByKind: read(text('kind')),
  findAll: read(),
  findAllPlaceholders: read(),
  findAllUnused: read(),
  findAllInExclusionAreas: read(),

  loadFromString: write(text('content')).from('loadBlocksFromString').promised,
  loadFromURL: write(text('url')).from('loadBlocksFromURL').abortable,
  loadFromArchiveURL: write(text('url')).from('loadBlocksFromArchiveURL').abortable,

  getChildren: read(id),
  insertChild: write(number('parent'), number('child'), matching('index', min(numberSchema(), 0))),
  appendChild: write(number('parent'), number('child')),
  setTransformParent: write(id, blockOrNull('parent')),
  getTransformParent: read(id),
  hasTransformAnchor: read(id),

  createShape: write(type),
  hasShape: call(id),
  supportsShape: call(id),
  getShape: read(id),
  setShape: write(id, block('shape')),
  getSubshapes: readAlways(id),
  insertSubshape: write(id, block('subshapeId'), index('index')),
  appendSubshape: write(id, block('subshapeId')),
  removeSubshape: write(id, index('index')),

  referencesAnyVariables: read(id),
  setVariableBinding: write(id, property, key),
  getVariableBinding: read(id, property),
  removeVariableBinding: write(id, property),
  findAllVariableBindings: read(id),
})
