export type * from './EditorSurface'
export { loadEditorSurface } from './loadEditorSurface'
export {
  conflictNotice,
  type EditorSession,
  hasConflict,
  sceneShown,
  sessionContainerStyle,
  sessionKey,
} from './sessions/EditorSession'
export { EditorSessions } from './sessions/EditorSessions'
export {
  savedDocumentName,
  saveWithConflictCheck,
  shownDesign,
  thumbnailAfterSave,
  withSaveTimeout,
} from './sessions/saving'
