/*
 * Lets a person put a pack together and save it, then shows where it went. The form is the one
 * source: the plan request and the save request are both derived from it on each render.
 * usePackPlan asks for a plan as the form changes, and that plan feeds both the list of parts and
 * the save request. Saving is possible only with a plan that fits, a name and some content. After
 * a save a closing dialog replaces the form.
 */
import { useState } from 'react'
import type { AnswerOf, PayloadOf, SavedPack, StyleSummary } from 'renderer/bridge'
import { FormDialog, useWritten } from 'renderer/interface'
import { PackParts } from './PackParts'
import { isEmptyPack, type PackForm, packIdOf, packRequest, planRequest, startingForm } from './packForm'
import type { PackStart } from './packStart'
import { plainMessage, usePackPlan } from './usePackPlan'
import './create-pack.css'

type PackCall = PayloadOf<'packCreate'>

export interface CreatePackSheetProperties {
  readonly start: PackStart
  readonly brands: readonly StyleSummary[]
  readonly dark: boolean
  /**
   * The type of the answer follows from the request, so a plan and a saved pack come through the
   * same function without a cast.
   */
  readonly invoke: <Request extends PackCall>(request: Request) => Promise<AnswerOf<'packCreate', Request>>
  /**
   * Serves for Cancel as well as for closing the sheet after a save.
   */
  readonly onClose: () => void
}

/** Makes a pack of designs and styles that others can install. */
export function CreatePackSheet({ start, brands, dark, invoke, onClose }: CreatePackSheetProperties) {
  // Made once, when the sheet opens; later changes to start or brands don't overwrite what was
  // typed. The same object is kept to tell whether the form was changed.
  const [first] = useState(() => startingForm(start, brands))
  const [form, setForm] = useState(first)
  const [saving, setSaving] = useState(false)
  const [saveError, setSaveError] = useState('')
  const [saved, setSaved] = useState<SavedPack | null>(null)
  // Compares objects, not contents: each change makes a new form, so typing a letter and deleting
  // it still counts as written. Once the pack is saved there is nothing left to lose.
  useWritten(form !== first && !saved)
  // The request is derived from the form, but changing only the licence doesn't ask for a new
  // plan.
  const { plan, error: planError } = usePackPlan(planRequest(form, start), (request) =>
    invoke({ op: 'plan', ...request }),
  )
  // Builds on the latest form rather than the one of this render, so two changes in a row are both
  // kept.
  const change = (changes: Partial<PackForm>) => setForm((before) => ({ ...before, ...changes }))
  // Built anew on each render, also without a plan, so what is saved is what the sheet shows.
  const request = packRequest(form, start, plan)
  // The name is trimmed because a required field accepts blanks: “   ” passes the browser's check
  // but not this one. A plan error bars saving even if a plan is at hand.
  const canSave = !saving && !!plan && !planError && !!form.name.trim() && !isEmptyPack(request)

  // Sends the request of the render in which it was called. A failure leaves the form as it is and
  // shows its message, and since the catch takes it, saving ends in both cases.
  const save = async () => {
    setSaveError('')
    setSaving(true)
    try {
      setSaved(await invoke({ op: 'save', ...request }))
    } catch (failure) {
      setSaveError(plainMessage(failure))
    }
    setSaving(false)
  }

  // Shared by both dialogs, so that they look alike and can be cancelled in the same way.
  const frame = { className: 'pack-sheet create-pack', dark, onCancel: onClose }
  // Stands after the hooks, which must also run on the renders after a save. The texts come from
  // the answer, not from the form.
  if (saved) {
    return (
      <FormDialog
        {...frame}
        heading={`“${saved.title}” is saved`}
        onSubmit={onClose}
        footer={
          // biome-ignore lint/a11y/noAutofocus: the button that was pressed to get here is gone
          <button key="close" type="submit" className="button" autoFocus>
            Close
          </button>
        }
      >
        <p className="pack-sheet-meta selectable">
          {saved.id} {saved.version} · {saved.path}
        </p>
      </FormDialog>
    )
  }
  // If both have failed, the message of the save is shown, and the one of the plan once that is
  // cleared.
  const error = saveError || planError
  // Submitting checks canSave itself and doesn't rely on the disabled button; this also keeps a
  // second save from starting during the first. The id field shows what packIdOf gives, so it
  // follows the name until an id is typed.
  return (
    <FormDialog
      {...frame}
      heading="Create pack"
      onSubmit={() => canSave && save()}
      footer={
        <>
          <button type="button" className="button" onClick={onClose}>
            Cancel
          </button>
          <button type="submit" className="primary" disabled={!canSave}>
            {saving ? 'Saving…' : 'Save .zelvanpack…'}
          </button>
        </>
      }
    >
      <p className="pack-sheet-note">Anyone who installs it gets these as read-only templates, assets and styles.</p>
      <div className="create-pack-names">
        <TextField label="Name" value={form.name} onChange={(name) => change({ name })} isFirst />
        <TextField label="Pack id" value={packIdOf(form)} onChange={(typedId) => change({ typedId })} />
        <TextField label="Version" value={form.version} onChange={(version) => change({ version })} />
      </div>
      <PackParts form={form} start={start} brands={brands} plan={plan} onChange={change} />
      <label className="create-pack-licence">
        <span className="field-label">Licence</span>
        <textarea
          className="field"
          rows={2}
          placeholder="Who may use what is in the pack"
          value={form.license}
          onChange={({ target }) => change({ license: target.value })}
        />
      </label>
      {error && (
        <p className="design-action-error" role="alert">
          {error}
        </p>
      )}
    </FormDialog>
  )
}

interface TextFieldProperties {
  readonly label: string
  readonly value: string
  readonly onChange: (value: string) => void
  /**
   * Marks the one field that has the focus when the sheet opens.
   */
  readonly isFirst?: boolean
}

/**
 * An empty string still writes the attribute, while undefined leaves it out, so only the first
 * field carries the mark.
 */
const TextField = ({ label, value, onChange, isFirst }: TextFieldProperties) => (
  <label>
    <span className="field-label">{label}</span>
    <input
      className="field"
      required
      value={value}
      data-initial-focus={isFirst ? '' : undefined}
      onChange={({ target }) => onChange(target.value)}
    />
  </label>
)
