/*
 * Makes copies of text styles and effects with a change in them, and leaves the old document
 * untouched. Effects are found by their `index` member, not by their place in the list, and
 * `drawnEffect` works out the new ones.
 */
import type { EffectFields, StyleDocument, StyleEffect, TextStyle } from 'renderer/bridge'
import { found, refuse } from '../refusals'
import { drawnEffect } from './drawEffect'

/**
 * One more than the highest, not the length: after 0 and 2 comes 3, where the length would give 2
 * again. An empty list gives 0.
 */
export const nextIndex = (items: readonly { readonly index: number }[]) =>
  items.reduce((next, { index }) => Math.max(next, index + 1), 0)

export function withEffects(
  document: StyleDocument,
  role: string,
  change: (effects: readonly StyleEffect[]) => readonly StyleEffect[],
): StyleDocument {
  const changed = found(document.textStyles, ({ id }) => id === role, 'text style')
  return {
    ...document,
    textStyles: document.textStyles.map((style) =>
      style === changed ? { ...style, effects: change(style.effects ?? []) } : style,
    ),
  }
}

export function changedEffects(
  document: StyleDocument,
  effects: readonly StyleEffect[],
  index: number,
  fields: EffectFields,
): readonly StyleEffect[] {
  const old = found(effects, (effect) => effect.index === index, 'effect')
  return effects.map((effect) => (effect === old ? drawnEffect(document, old, fields) : effect))
}

export function newEffect(
  document: StyleDocument,
  others: readonly StyleEffect[],
  appliesTo: readonly string[],
  fields: EffectFields,
): StyleEffect {
  // The 'font' here only completes the record. Fields without a `kind` are refused before anything
  // is drawn.
  const plain: StyleEffect = { index: nextIndex(others), name: '', source: null, kind: 'font', appliesTo, usedIn: [] }
  if (!fields.kind) return refuse()
  return drawnEffect(document, plain, fields)
}

export const withHighlight = (textStyles: readonly TextStyle[], role: string, highlight: number | null) =>
  textStyles.map((style) => (style.id === role ? { ...style, highlight } : style))
