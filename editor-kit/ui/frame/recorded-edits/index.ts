export type { RecordedEditOptions } from './EngineEdits'
export { captureIfValid, type Snapshot, snapshotsEqual, toPlainData } from './snapshots'
export { useRecordedEdit } from './useRecordedEdit'
