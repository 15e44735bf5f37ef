/*
 * Names of the two editor scopes, the canvas and the global one.
 */
import type { TextTable } from './TextTable'

export const editorTexts = {
  'editor.scope.canvas': ['Canvas', 'Canvas'],
  'editor.scope.global': ['Global', 'Global'],
} satisfies TextTable
