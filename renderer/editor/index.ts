export type * from './EditorSurface'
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
  documentNameToSave,
  saveWithConflictCheck,
  shownDesign,
  storeThumbnailUnlessShown,
  withSaveTimeout,
} from './sessions/saving'
