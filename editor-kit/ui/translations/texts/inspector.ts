/*
 * Labels for the inspector's bar, its toggle and its two views, of which the placeholder view also
 * has a tooltip.
 */
import type { TextTable } from './TextTable'

export const inspectorTexts = {
  'inspector.bar': ['Bar', 'Bar'],
  'inspector.toggle': ['Toggle', 'Toggle'],
  'inspector.view.design': ['Design', 'Design'],
  'inspector.view.placeholder': ['Placeholder', 'Placeholder'],
  'inspector.view.placeholder.tooltip': ['Placeholder', 'Placeholder'],
} satisfies TextTable
