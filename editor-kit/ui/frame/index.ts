/** What panels and bars are made with: the undo step of a gesture, and the ways to declare what they hold. */
export { captureIfValid, type RecordedEditOptions, type Snapshot, toPlainData, useRecordedEdit } from './recorded-edits'
