/*
 * Draws the form in which a design or a style is described, and sends it off. The text, picked
 * files, style and mode live in the studio's `texts` and `start`, not in this component, so they
 * don't depend on its being mounted. Typing writes to `texts.composer`, and sending by key or
 * button runs `start.createAndSend`, which gets no arguments from here. Style mode leaves out the
 * two pickers that concern designs only.
 */
import { ArrowUpIcon } from '@phosphor-icons/react/dist/csr/ArrowUp'
import { FileArrowUpIcon } from '@phosphor-icons/react/dist/csr/FileArrowUp'
import { type RefObject, useEffect } from 'react'
import { takingFiles, useDropArea } from 'renderer/chat/attachments'
import { attachItems, PlusMenu, useTypewriter } from 'renderer/chat/composer'
import { StylePicker, sendByKey, useAutosizeTextarea, WorkingModePicker } from 'renderer/interface'
import { composerPlaceholder, examplePrompts, styleComposerPlaceholder } from 'renderer/rules'
import { useSnapshot, useStudio } from '../studio/StudioContext'
import { useWatched } from '../studio/Watched'
import { StudioAgentPicker } from '../window/StudioAgentPicker'
import { PickedFiles } from './PickedFiles'

const leastHeight = 64

/** Where the person describes the next design or style, and what it is to begin with. */
export function BriefComposer({ field }: { readonly field: RefObject<HTMLTextAreaElement | null> }) {
  // `start`, `texts` and `opening` hand over several methods as bare functions below, such as
  // `start.chooseFiles`, so those must work without `this`.
  const { start, texts, model, requests, opening } = useStudio()
  const isStyle = useWatched(start.createMode) === 'Style'
  const text = useWatched(texts.composer)
  // Needs both a model and something other than white space: a brief of three blanks leaves the
  // button disabled.
  const canSend = useWatched(model).key !== '' && text.trim() !== ''
  const isCreating = useWatched(start.creating)
  const isOnboarded = useSnapshot(({ preferences }) => preferences.onboarded)
  useAutosizeTextarea(field, text, leastHeight)
  // Whoever comes here comes to write.
  useEffect(() => field.current?.focus({ preventScroll: true }), [field])
  const placeholder = isStyle ? styleComposerPlaceholder : composerPlaceholder
  // The last argument is true in style mode, before onboarding is done, and once the field holds
  // anything. The text is not trimmed here, so a single blank counts, although it is not enough to
  // send.
  useTypewriter(field, examplePrompts, placeholder, isStyle || !isOnboarded || text !== '')

  // The handlers are spread over the whole form, so files can be dropped on the bar as well as on
  // the text.
  const { isDragging, drops } = useDropArea(
    takingFiles((files) => requests.runShowingError(() => start.dropFiles(files))),
  )
  // Checks `canSend` again because the send key reaches this without passing the disabled button.
  const send = () => {
    if (canSend) requests.runShowingError(start.createAndSend)
  }

  return (
    <form
      className={`composer${isDragging ? ' is-dragging' : ''}`}
      onSubmit={(event) => {
        // Without this the browser would submit the form itself and load the page anew.
        event.preventDefault()
        send()
      }}
      {...drops}
    >
      <PickedFiles />
      <textarea
        ref={field}
        className="composer-text"
        aria-label="Design brief"
        rows={1}
        value={text}
        onChange={({ target }) => texts.write(target.value)}
        onKeyDown={(event) => sendByKey(event, send)}
      />
      <div className="composer-bar">
        <PlusMenu
          items={[
            ...attachItems(
              () => requests.runShowingError(start.chooseFiles),
              () => requests.runShowingError(start.chooseFolder),
            ),
            {
              key: 'open',
              label: 'Open a design file',
              icon: <FileArrowUpIcon size={16} />,
              run: opening.importDesign,
            },
          ]}
        />
        {!isStyle && <NextDesignStyle />}
        <span className="composer-spacer" />
        {!isStyle && <NextDesignMode />}
        <StudioAgentPicker />
        <button
          type="submit"
          className="composer-send round-button"
          aria-label="Create with agent"
          aria-busy={isCreating}
          disabled={!canSend}
        >
          {isCreating ? <span className="spinner" /> : <ArrowUpIcon size={16} weight="bold" />}
        </button>
      </div>
    </form>
  )
}

/**
 * Unmounted in style mode. The choice is kept in `start.style`, so it is still there on the way
 * back to designs.
 */
function NextDesignStyle() {
  const { start, opening } = useStudio()
  const styles = useSnapshot(({ brands }) => brands)
  return (
    <StylePicker
      variant="start"
      brands={styles}
      value={useWatched(start.style)}
      onChange={start.chooseStyle}
      onManage={() => opening.showView('Styles')}
    />
  )
}

/**
 * The mode is likewise kept in `start`. `set` is called on its object and not handed over bare.
 */
function NextDesignMode() {
  const { designMode } = useStudio().start
  return <WorkingModePicker value={useWatched(designMode)} onChange={(mode) => designMode.set(mode)} />
}
