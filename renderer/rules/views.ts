/** The screens of the main window. */
export const views = ['Create', 'Designs', 'Styles', 'Chats', 'Settings', 'Editor'] as const
export type View = (typeof views)[number]

/** A view's name within a sentence, such as "Back to home". */
export const viewSlug = (view: View): string => (view === 'Create' ? 'home' : view.toLowerCase())

/** The tab panel that a design's tabs control. */
export const editorTabPanelId = 'editor-tab-panel'
