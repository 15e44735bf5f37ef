// What a person sees while the agent works: the stage over the canvas, the reviews and the bar that lets the agent go on.

export { AgentStage } from './AgentStage'
export { GenerationStage } from './band/GenerationStage'
export { StageStatus } from './band/StageStatus'
export { type StageTile, stageTiles } from './band/stageTiles'
export { DraftingField, DraftingStatus } from './drafting/DraftingField'
export { LiveDraft } from './live-draft/LiveDraft'
export { ApprovalBar } from './review/ApprovalBar'
export { ReviewStage } from './review/ReviewStage'
export { useLingering } from './useLingering'
