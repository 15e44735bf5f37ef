export { captureIfValid, type Snapshot, toPlainData } from './snapshots'
export { useRecordedEdit } from './useRecordedEdit'
