import {
  type FlowSettingKey,
  type FlowSettings,
  type FlowSettingValue,
  flowSettingsForSetup,
  type SetupId,
} from 'configurations'
import { useState } from 'react'
import {
  type AppliedDraft,
  applyFlowDraft,
  clearFlowDraft,
  readFlowDraft,
  setDraftValue,
  setupsWithDrafts,
  writeFlowDraft,
} from './flowDrafts'

interface SetupDraft extends AppliedDraft {
  readonly file: FlowSettings
}

export interface FlowDrafts {
  readonly of: (setup: SetupId) => SetupDraft
  /** The setups with whose flow something is tried out. */
  readonly changed: ReadonlySet<SetupId>
  readonly change: (setup: SetupId, key: FlowSettingKey, value: FlowSettingValue) => void
  readonly reset: (setup: SetupId) => void
}

/** The drafts of all setups as they are stored. */
export function useFlowDrafts(): FlowDrafts {
  const [stored, setStored] = useState(readDrafts)
  return {
    ...stored,
    change(setup, key, value) {
      const { file, draft } = stored.of(setup)
      writeFlowDraft(setup, setDraftValue(file, draft, key, value))
      setStored(readDrafts)
    },
    reset(setup) {
      clearFlowDraft(setup)
      setStored(readDrafts)
    },
  }
}

const readDrafts = () => ({ of: rememberedDrafts(), changed: setupsWithDrafts() })

/** Each is read once, so that what follows from it stays the same as well. */
function rememberedDrafts(): FlowDrafts['of'] {
  const known = new Map<SetupId, SetupDraft>()
  return (setup) => {
    const file = flowSettingsForSetup(setup)
    const draft = known.get(setup) ?? { file, ...applyFlowDraft(file, readFlowDraft(setup)) }
    known.set(setup, draft)
    return draft
  }
}
