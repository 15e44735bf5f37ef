/*
 * Works out what a text style's link, writing, list and surface details become after an edit, and
 * returns a new document without touching the old one. The style is found by its role; each
 * section that the edit states is then rebuilt whole from its old values and the stated ones. One
 * section that can't be done makes the result undefined for the whole edit, so it is never half
 * applied.
 */
import type { PaintMap, StyleDocument, TextDetailEdit, TextDetails } from 'renderer/bridge'
import { detailPaint } from './colorValues'
import { firstStated, withTextStyle } from './replaced'

/**
 * Kept apart from null, which is a real answer here: null clears a colour or drops the list, while
 * this stops the whole edit.
 */
const refused = Symbol('refused')

/** A colour as the edit wants it; `refused` when it names none. */
type Resolve = (old: PaintMap | null | undefined, value: string | null | undefined) => PaintMap | null | typeof refused

type Detail<Name extends keyof TextDetails> = NonNullable<TextDetails[Name]>
type Fields<Name extends 'link' | 'writing' | 'list' | 'surface'> = NonNullable<TextDetailEdit[Name]>

export function applyTextDetailEdit(document: StyleDocument, edit: TextDetailEdit): StyleDocument | undefined {
  if (edit.run) return undefined
  const resolve: Resolve = (old, value) => {
    // Left out keeps the old paint, null clears it. If the two were treated alike, an edit of the
    // underline alone would wipe the link's colour.
    if (value === undefined) return old ?? null
    return value === null ? null : (detailPaint(document, old, value, edit.scheme) ?? refused)
  }
  return withTextStyle(document, edit.role, (textStyle) => {
    const old = textStyle.details ?? {}
    const changes = {
      link: edit.link && changedLink(old.link, edit.link, resolve),
      writing: edit.writing && changedWriting(old.writing, edit.writing),
      list: edit.list && changedList(old.list, edit.list, resolve),
      surface: edit.surface && changedSurface(old.surface, edit.surface, resolve),
    }
    if (Object.values(changes).includes(refused)) return undefined
    // Sections left undefined must fall out before the merge, or they would overwrite the old
    // ones. Null gets through on purpose, replaces the old section and is dropped in the next
    // step.
    const members = {
      ...old,
      ...Object.fromEntries(Object.entries(changes).filter(([, value]) => value !== undefined)),
    }
    const details = Object.fromEntries(Object.entries(members).filter(([, value]) => value != null))
    // The old details come off first; otherwise removing the last section would leave them in
    // place, since nothing new is written when no section remains.
    const { details: _, ...plain } = textStyle
    return Object.keys(details).length ? { ...plain, details } : plain
  })
}

const noLink: Detail<'link'> = { color: null, underline: null, offset: null, thickness: null, weight: null }

/**
 * Null for the underline, offset or thickness keeps the old value, because `firstStated` skips it.
 * Null for the weight clears it.
 */
function changedLink(
  old: TextDetails['link'],
  edit: Fields<'link'>,
  resolve: Resolve,
): Detail<'link'> | typeof refused {
  const start = old ?? noLink
  const color = resolve(start.color, edit.color)
  if (color === refused) return refused
  return {
    ...start,
    color,
    underline: firstStated(edit.underline, start.underline),
    offset: firstStated(edit.offset, start.offset),
    thickness: firstStated(edit.thickness, start.thickness),
    weight: edit.weight === undefined ? (start.weight ?? null) : edit.weight,
  }
}

const changedWriting = (old: TextDetails['writing'], edit: Fields<'writing'>): Detail<'writing'> => ({
  case: firstStated(edit.case, old?.case),
  fullStop: firstStated(edit.fullStop, old?.fullStop),
})

/** Null when the list goes. */
function changedList(
  old: TextDetails['list'],
  edit: Fields<'list'>,
  resolve: Resolve,
): Detail<'list'> | null | typeof refused {
  if (edit.marker === '') return null
  // A marker of spaces trims to nothing and is refused below, unlike the empty string, which
  // removes the list. A list that isn't there yet has to state its marker.
  const marker = edit.marker === undefined ? old?.marker : edit.marker.trim()
  const color = resolve(old?.color, edit.color)
  if (!marker || color === refused) return refused
  return { marker, color, indent: firstStated(edit.indent, old?.indent), gap: firstStated(edit.gap, old?.gap) }
}

/** Only a surface that is there: the host makes new ones. */
function changedSurface(
  old: TextDetails['surface'],
  edit: Fields<'surface'>,
  resolve: Resolve,
): Detail<'surface'> | typeof refused {
  if (!old || edit.kind) return refused
  const fill = resolve(old.fill, edit.fill)
  const border = resolve(old.border, edit.border)
  if (fill === refused || border === refused) return refused
  // The width follows the border: without one it is 0, and a border added where the width was 0
  // gets 0.0625 unless the edit states a width. Padding is kept for each axis by itself.
  return {
    ...old,
    fill,
    border,
    borderWidth: border ? (edit.borderWidth ?? (old.borderWidth || 0.0625)) : 0,
    radius: edit.radius ?? old.radius,
    padding: { x: edit.padding?.x ?? old.padding.x, y: edit.padding?.y ?? old.padding.y },
  }
}
