export { PromptField, type PromptFieldProps } from './PromptField'
export type { PromptAttachment, PromptAttachments } from './PromptFieldAttachments'
