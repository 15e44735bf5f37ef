export { EditorConfigContext, useEditorConfig } from './EditorConfigContext'
export { EditorHeading } from './EditorHeading'
