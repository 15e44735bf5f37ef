export { attachKeyboard } from 'editor-kit/ui'
