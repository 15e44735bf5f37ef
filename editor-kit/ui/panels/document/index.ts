export { DocumentPanel, DocumentPanelContent } from './DocumentPanel'
