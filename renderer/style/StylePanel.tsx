import { type CSSProperties, type ReactNode, useLayoutEffect, useState } from 'react'
import { flushSync } from 'react-dom'
import { invoke, type NotesSection, type StyleProgress, type StyleSummary } from 'renderer/bridge'
import { StyleCanvas } from './canvas/StyleCanvas'
import { bringIntoSight } from './canvas/sheet/bringIntoSight'
import { keepRefusedNotes } from './cards/noteDrafts'
import { SectionCard } from './cards/SectionCard'
import { pairingsOf, type StyleSelection, schemeIds, schemeRequested, schemeRequestedNote, uniqueId } from './document'
import { useStyleDocument } from './document/useStyleDocument'
import { useStyleFonts } from './document/useStyleFonts'
import { useStyleEdits } from './edits/useStyleEdits'
import { selectionExists } from './inspectors/frame/selectionExists'
import { useInspectorFollow } from './inspectors/frame/useInspectorFollow'
import { StyleInspector } from './inspectors/StyleInspector'
import { StyleBar } from './panel/bar/StyleBar'
import { ClassicView } from './panel/classic/ClassicView'
import { StyleDock } from './panel/dock/StyleDock'
import { AttachedFolders } from './panel/header/AttachedFolders'
import { openingTitle } from './panel/header/panelTexts'
import { StylePanelHeader } from './panel/header/StylePanelHeader'
import { StyleSources } from './panel/header/StyleSources'
import { OpeningStatus } from './panel/OpeningStatus'
import { isExtracting, stylePhase } from './panel/phase'
import { useStylePreviews } from './panel/previews/useStylePreviews'
import { LogoPreviewContext, RelationsContext } from './panel/relations'
import { useFlag } from './panel/useFlag'
import { usePanelFocus } from './panel/usePanelFocus'
import { usePanelScroll } from './panel/usePanelScroll'
import { useSelectionOffscreen } from './panel/useSelectionOffscreen'
import { useStyleActions } from './panel/useStyleActions'
import { useStyleChoice } from './panel/useStyleChoice'
import { useStyleFontServices } from './panel/useStyleFontServices'
import { classicViewKey, relationsKey, useViewChoice } from './panel/useViewChoice'
import './style-panel.css'

export interface StylePanelProps {
  readonly summary: StyleSummary
  readonly progress: StyleProgress
  /** How many designs use the style. */
  readonly usage: string | null
  readonly onError: (message: string) => void
  readonly onDeleted: () => void
  readonly designId?: string
  readonly folders?: readonly string[]
  /** The person's answers are waited for. */
  readonly waiting?: boolean
}

const arrivalTime = 400
const waitNoteTime = 2000

/** One style beside its conversation: its sheet, and everything that can be changed about it. */
export function StylePanel(props: StylePanelProps) {
  const { summary, progress, usage, onError, onDeleted, designId, folders = [], waiting = false } = props
  const { id: styleId } = summary
  const [error, setError] = useState<string | null>(null)
  const fail = (message: string) => {
    setError(message)
    onError(message)
  }

  const { canvas: loaded, reload } = useStyleDocument(summary, onError)
  const actions = useStyleActions({ styleId, reload, onStart: () => setError(null), onError: fail })
  const edits = useStyleEdits({
    canvas: loaded,
    write: (edit) => invoke('brandEdit', { id: styleId, edit }),
    reload,
    onStart: () => {
      setError(null)
      previews.clear()
    },
    onError: fail,
    onLost: (lost) => keepRefusedNotes(styleId, lost),
  })
  const { canvas, edit: onEdit } = edits
  const busy = actions.busy || edits.busy
  const previews = useStylePreviews(canvas, busy)
  const { fonts, onFontAction } = useStyleFontServices({ styleId, designId, reload, inTurn: actions.inTurn })
  useStyleFonts(styleId, canvas?.fonts ?? [])

  const phase = stylePhase(progress, waiting)
  const isLocked = phase !== 'done'
  const isEditable = !isLocked && !summary.pack && !!canvas
  const [chosenScheme, setScheme] = useState('light')
  const schemes = schemeIds(canvas)
  const scheme = schemes.includes(chosenScheme) ? chosenScheme : schemes[0]!
  const [relations, setRelations] = useViewChoice(relationsKey, true)
  const [isClassicChosen, setClassic] = useViewChoice(classicViewKey, false)
  const isClassic = isClassicChosen && isEditable
  const { setHead, setBody, setScroller, body, scroller, top, sectionInView, scrollTo } = usePanelScroll(isClassic)
  const [isWaitNoted, noteWait, forgetWait] = useFlag(waitNoteTime)
  const { selection, select, card, setCard } = useStyleChoice({
    isLocked,
    isReadOnly: !!summary.pack,
    onSelect() {
      setError(null)
      previews.clearSelected()
    },
    onRefuse: noteWait,
  })
  const openCard = (section: NotesSection | null) => (isClassic ? scrollTo(section) : setCard(section))
  const changeView = (classic: boolean) => {
    setClassic(classic)
    if (!classic) return
    setCard(null)
    requestAnimationFrame(() => scrollTo('logo'))
  }

  const [isArriving, arrive] = useFlag(arrivalTime)
  const [wasLocked, setWasLocked] = useState(isLocked)
  useLayoutEffect(() => {
    setWasLocked(isLocked)
    if (isLocked || !wasLocked) return
    forgetWait()
    arrive()
  }, [isLocked])

  /** For what is chosen elsewhere than on the sheet: its inspector only shows while the element does. */
  const reveal = (next: StyleSelection | null) => {
    flushSync(() => {
      setCard(null)
      select(next)
    })
    bringIntoSight([...(scroller?.querySelectorAll('.sc .is-selected') ?? [])], 'instant')
  }
  const showOnSheet = (next: StyleSelection) => {
    if (isClassic) scroller?.scrollTo({ top: 0 })
    reveal(next)
  }
  const addPairing = () => {
    const ids = pairingsOf(canvas).map(({ id }) => id)
    const id = uniqueId(ids, 'detail')
    onEdit({ op: 'pairingAdd', tier: 'detail', id })
    showOnSheet({ kind: 'pairing', id })
  }

  const cardOf = (section: NotesSection): ReactNode =>
    canvas && (
      <LogoPreviewContext value={previews.setLogo}>
        <SectionCard
          kitId={styleId}
          section={section}
          canvas={canvas}
          scheme={scheme}
          styleName={summary.name}
          busy={busy}
          fonts={fonts}
          onEdit={onEdit}
          onFontAction={onFontAction}
          onAddLogo={actions.addLogo}
          onReplaceLogo={actions.replaceLogo}
          onAddImage={actions.addImage}
          onAddPairing={addPairing}
          onShow={showOnSheet}
        />
      </LogoPreviewContext>
    )
  const barIn = (mode: 'floating' | 'anchor') => (
    <StyleBar
      kitId={styleId}
      canvas={canvas}
      scheme={scheme}
      mode={mode}
      active={mode === 'anchor' ? sectionInView : card}
      disabled={!isEditable}
      classic={isClassic}
      onSelect={openCard}
      onClassicChange={changeView}
    />
  )
  const isOffscreen = useSelectionOffscreen(scroller, selection, [canvas, scheme, isClassic, isEditable])
  const isInspecting = isEditable && selectionExists(canvas, selection) && !card && !isOffscreen
  const isBarAside = useInspectorFollow(
    body,
    scroller,
    {
      shown: isInspecting,
      // A colour is changed where it is seen in use, which is further up.
      follow: selection?.kind !== 'swatch' && selection?.kind !== 'graphic',
      top,
      bottom: isClassic ? 12 : 72,
    },
    [selection, canvas, scheme, relations],
  )
  const panel = usePanelFocus(selection)
  return (
    <RelationsContext value={relations}>
      <div
        ref={panel}
        className={[
          'style-panel',
          isClassic && 'is-classic',
          isInspecting && 'is-inspecting',
          isBarAside && 'is-bar-aside',
          isArriving && 'is-arriving',
        ]
          .filter(Boolean)
          .join(' ')}
        style={{ '--sp-top': `${top}px` } as CSSProperties}
        data-extracting={isExtracting(progress) || undefined}
        data-locked={isLocked || undefined}
        aria-busy={busy}
      >
        <div className="style-panel-top" ref={setHead}>
          <StylePanelHeader
            summary={summary}
            progress={progress}
            usage={usage}
            schemes={schemes.map((id) => ({
              id,
              note: canvas && schemeRequested(canvas, id) ? schemeRequestedNote : undefined,
            }))}
            scheme={scheme}
            onScheme={setScheme}
            relations={relations}
            onRelations={setRelations}
            onError={onError}
            onDeleted={onDeleted}
          />
          {designId !== undefined && <AttachedFolders designId={designId} folders={folders} onError={onError} />}
          {isExtracting(progress) && <StyleSources sources={progress.sources ?? []} />}
          {edits.held && (
            <p className="notice is-error" role="status">
              What you typed can’t be stored at the moment. It stays here, and is stored as soon as that is possible.
            </p>
          )}
        </div>
        <div className="style-panel-body" ref={setBody}>
          <div className="style-canvas-scroll" ref={setScroller}>
            {phase !== 'opening' && (
              <StyleCanvas
                kitId={styleId}
                canvas={previews.shown}
                follow={!isClassic}
                extracting={isExtracting(progress)}
                scheme={scheme}
                relations={relations}
                selection={isEditable ? selection : null}
                onSelect={select}
                onFontAction={isEditable ? onFontAction : undefined}
                onEdit={isEditable ? onEdit : undefined}
              />
            )}
            {isClassic && <ClassicView bar={barIn('anchor')} renderCard={cardOf} />}
          </div>
          {isInspecting && (
            <StyleInspector
              kitId={styleId}
              canvas={canvas}
              selection={selection}
              scheme={scheme}
              busy={busy}
              error={error}
              fonts={fonts}
              onSelect={reveal}
              onEdit={onEdit}
              onOpenCard={openCard}
              onPreviewColor={previews.setColor}
              onPreviewHighlight={previews.setHighlight}
              onPreviewText={previews.setText}
            />
          )}
          <OpeningStatus open={phase === 'opening'} title={openingTitle(progress, waiting)} />
          {phase === 'skeleton' && (
            <p className="style-wait-note" role="status" data-open={isWaitNoted}>
              {isWaitNoted && 'Wait until the agent is done'}
            </p>
          )}
        </div>
        {!isClassic && !isLocked && !summary.pack && (
          <StyleDock open={isEditable ? card : null} onClose={() => setCard(null)} bar={barIn('floating')}>
            {card && cardOf(card)}
          </StyleDock>
        )}
      </div>
    </RelationsContext>
  )
}
