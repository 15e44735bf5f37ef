export { PromptField, type PromptFieldProps } from './PromptField'
export { type PromptAttachment, type PromptAttachments, PromptFieldAttachments } from './PromptFieldAttachments'
