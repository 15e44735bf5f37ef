/*
 * Texts of the dialogs for export and import, and of the one for an unsupported browser.
 */
import type { TextTable } from './TextTable'

/**
 * The endings `.1` and `.2` belong to two separate keys. They have nothing to do with a count, for
 * which the ending would be `_plural`.
 */
export const dialogTexts = {
  'dialog.export.abort.message': ['Message', 'Message'],
  'dialog.export.abort.title': ['Abort', 'Abort'],
  'dialog.export.action': ['Action', 'Action'],
  'dialog.export.error.message.1': ['1', '1'],
  'dialog.export.error.message.2': ['2', '2'],
  'dialog.export.error.title': ['Error', 'Error'],
  'dialog.export.message': ['Message', 'Message'],
  'dialog.export.success.message': ['Message', 'Message'],
  'dialog.export.success.title': ['Success', 'Success'],
  'dialog.export.title': ['Export', 'Export'],
  'dialog.import.error.message': ['Message', 'Message'],
  'dialog.import.error.title': ['Error', 'Error'],
  'dialog.import.message': ['Message', 'Message'],
  'dialog.import.title': ['Import', 'Import'],
  'dialog.unsupportedBrowser.message': ['Message', 'Message'],
} satisfies TextTable
