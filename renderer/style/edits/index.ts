// Every change that a person can make to a style, and what the window can apply by itself. Plain rules, which the host uses too.

export { applyEffectFields, markerProperties } from './applyEffectFields'
export { applyStyleEdit } from './applyStyleEdit'
export { detailPaint, roleColor, styleColorLookup } from './colorValues'
export {
  defaultColorPair,
  effectAddEdit,
  effectEdit,
  highlightAddEdit,
  newEffectDefaults,
  weightEffectOptions,
} from './effectEdits'
export { pairingGapEdit, pairingItemsEdit } from './pairingEdits'
