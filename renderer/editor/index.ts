export { copyResults, forgetResults } from './ai/keptResults'
export { editorCode } from './editorCode'
export { noteExport, refuseBrokenExports } from './saving/brokenExports'
export { exportWithNotice } from './saving/exportWithNotice'
export { KeptEdits } from './saving/KeptEdits'
export type { Submissions } from './saving/runAfterSave'
export { SessionSaving } from './saving/SessionSaving'
export {
  conflictNotice,
  type EditorSession,
  hasConflict,
  sceneShown,
  sessionContainerStyle,
  sessionKey,
} from './sessions/EditorSession'
export { EditorSessions } from './sessions/EditorSessions'
export { shownDesign } from './sessions/shownDesign'
export type * from './surface/EditorSurfaceHandle'
export type * from './surface/EditorSurfaceProps'
