/** `ai.js`: what AI makes and changes in an editor, with providers of the page's own. */
export * from 'ai-plugins/background-removal'
export * from 'ai-plugins/core'
export * from 'ai-plugins/plugins'
