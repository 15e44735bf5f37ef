import type { GenerationKind } from './GenerationOutput'

/** Ids of what belongs to AI in an editor. */
export const aiId = (name: string) => `zv.zelvan.ai.${name}`

/** The edit mode while a quick action runs or its result waits to be applied. */
export const aiEditMode = aiId('editMode')

/** Under this key a block says which quick action it is in. */
export const quickActionMetadataKey = aiId('metadata')

/** Under this key a block says that it stands for something that is still being made, also in a stored design. */
export const placeholderMetadataKey = aiId('placeholder')

/** Stands between the entries of a quick-action menu. */
export const separatorId = 'zv.zelvan.separator'

/** Why a quick action ended that the person cancelled. */
export const userCancelReason = 'USER_CANCEL'

export const canvasMenuComponentId = (kind: GenerationKind) => aiId(`${kind}.canvasMenu`)

/** Features and texts of a kind begin with it. */
export const kindPrefix = (kind: GenerationKind) => `zv.zelvan.plugin-ai-${kind}-generation-web`

export const kindFeatureId = (kind: GenerationKind, feature: string) => `${kindPrefix(kind)}.${feature}`

/** The quick action's id stands in its feature without the maker's prefix. */
export const quickActionFeatureId = (kind: GenerationKind, quickActionId: string) =>
  kindFeatureId(kind, `quickAction.${quickActionId.replace(/^zv\.zelvan\./, '')}`)

/** Global state of the interface: whether a run from the provider's panel goes on, and what ends it. */
export const generatingStateKey = (providerId: string) => `${providerId}.generating`
export const abortStateKey = (providerId: string) => `${providerId}.abort`
