/** Whether there is a page to draw an interface in. */
export const canUseDom = typeof window !== 'undefined' && typeof window.document?.createElement === 'function'

/** Whether the interface can stand in a shadow root, where the page's styles don't reach it. */
export const canAttachShadow = canUseDom && typeof document.body?.attachShadow === 'function'
