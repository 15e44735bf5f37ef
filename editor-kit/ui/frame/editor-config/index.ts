export { EditorConfigContext, useEditorConfig, useLegacySceneModeChecks } from './EditorConfigContext'
export { EditorHeading } from './EditorHeading'
export { editorQueryClient } from './editorQueryClient'
export { useEditorScale } from './useEditorScale'
