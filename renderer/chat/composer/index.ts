// What the start page's composer shares with that of a chat, without the chat.

export { attachItems, PlusMenu } from './PlusMenu'
export { useTypewriter } from './useTypewriter'
