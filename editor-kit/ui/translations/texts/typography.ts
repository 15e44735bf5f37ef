/*
 * Pairs the keys of text formatting controls with their English and German labels.
 */
import type { TextTable } from './TextTable'

/**
 * Font weights are keyed by their number, as in 'typography.weight.400'. The quoted key is one
 * string, and 'typography.weight' keeps its own label beside it.
 */
export const typographyTexts = {
  'typography.autoSize': ['Auto size', 'Auto size'],
  'typography.autoSize.abbreviation': ['Abbreviation', 'Abbreviation'],
  'typography.bold': ['Bold', 'Bold'],
  'typography.italic': ['Italic', 'Italic'],
  'typography.size': ['Size', 'Size'],
  'typography.sizeRange': ['Size range', 'Size range'],
  'typography.strikethrough': ['Strikethrough', 'Strikethrough'],
  'typography.typeface': ['Typeface', 'Typeface'],
  'typography.typeface.mixed.description': ['Mixed', 'Mixed'],
  'typography.underline': ['Underline', 'Underline'],
  'typography.weight': ['Weight', 'Weight'],
  'typography.weight.400': ['400', '400'],
} satisfies TextTable
