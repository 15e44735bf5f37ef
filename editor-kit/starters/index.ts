/** The two kinds of editors that designs open in. */
export { DesignEditorStarter, enableDesignEditorFeatures } from './DesignEditorStarter'
export { PhotoEditorStarter } from './PhotoEditorStarter'
export { layersButton, layersPanel, libraryPanel, panelButton } from './panelButton'
