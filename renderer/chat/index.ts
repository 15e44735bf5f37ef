// The conversation with the agent: what it did, what it asks, and where the person writes to it. The stage over the canvas
// has a face of its own, `renderer/chat/stage`, and so has what the start page shares: `composer` and `attachments`.

export { ChatComposer } from './composer/ChatComposer'
export { FontRequestList } from './fonts/FontRequestList'
export { type FontPreview, fontPreview } from './fonts/fontPreview'
export { ChatMessage } from './message/ChatMessage'
export { PermissionCard } from './permission/PermissionCard'
export { MarkdownProse } from './prose/MarkdownProse'
export { QuestionnaireCard } from './questionnaire/QuestionnaireCard'
export type { QuestionnaireDraft } from './questionnaire/questionnaireDraft'
