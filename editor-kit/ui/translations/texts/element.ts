/*
 * Labels for changing a group, for registering and for rotating an element.
 */
import type { TextTable } from './TextTable'

export const elementTexts = {
  'element.group.change': ['Change', 'Change'],
  'element.register': ['Register', 'Register'],
  'element.transform.rotate': ['Rotate', 'Rotate'],
} satisfies TextTable
