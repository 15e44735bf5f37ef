/*
 * Brings the settings, the job and the pages of one editor together into a zone overlay, the
 * properties of the control bar and the preview panel. Settings and job form one context, from
 * which the placed pages and the choices for the selected page are worked out. `controls` receives
 * each part only where there is something to offer. The panel reports its width through `setRoom`;
 * that width goes to the view and also marks the panel as ready to draw.
 */
import { useSteadyValue } from 'basics/react'
import { type CategoryChoices, categoryChoices } from 'configurations/purposes'
import type { BlockId } from 'editor-kit/module'
import { type ReactNode, useEffect, useState } from 'react'
import type { PlacementToggle } from '../../controls/PreviewToggle'
import type { SafeZonesProperties } from '../../controls/SafeZonesMenu'
import type { EditorSurfaceProps } from '../../surface/EditorSurfaceProps'
import type { PreviewedEditor } from '../PreviewedEditor'
import { type PurposeContext, pagePurposeOf, pageSizeOf, tickPlacement } from '../purposes/pagePurposes'
import { setPurposeContext } from '../purposes/registerPagePurposeControl'
import { SafeZoneOverlay } from '../safe-zones/SafeZoneOverlay'
import { PlacementPreviewHost } from './PlacementPreviewHost'
import { useAfterEdits } from './useAfterEdits'
import { usePlacedPages } from './usePlacedPages'
import { usePreviewPanel } from './usePreviewPanel'
import { useSafeZoneSettings } from './useSafeZoneSettings'
import { pageOfSelection, selectPage, useSelectedPage } from './useSelectedPage'

type Handed =
  | 'safeZones'
  | 'jobId'
  | 'designType'
  | 'anyPlacement'
  | 'previewRequest'
  | 'readOnly'
  | 'visible'
  | 'title'
  | 'resourceScope'
  | 'tabId'
  | 'onSafeZones'

interface Properties extends Pick<EditorSurfaceProps, Handed> {
  readonly controller: PreviewedEditor
  /** Holds the editor's canvas. */
  readonly within: HTMLElement
  /** Draws the bar in which the canvas offers what there is for places. */
  readonly controls: (offered: OfferedForPlaces) => ReactNode
}

interface OfferedForPlaces {
  readonly safeZones?: SafeZonesProperties
  readonly placement?: PlacementToggle
}

/** Ties the places where pages are published to the canvas: what they cover there, and how the pages look in them. */
export function PagePlacements({ controller, within, controls, ...properties }: Properties) {
  const { jobId, designType, anyPlacement = false, previewRequest, readOnly = false, title = '' } = properties
  const { visible = true, resourceScope, tabId, onSafeZones } = properties
  const [settings, setShowZones] = useSafeZoneSettings(properties.safeZones, onSafeZones)
  // Zones show unless the settings say otherwise, also where there are no settings. `custom` is
  // taken out here, so `lists` holds only what is left.
  const { show: showsZones = true, custom, ...lists } = settings ?? {}
  // The object is built anew at each render, so it goes through `useSteadyValue` before effects
  // depend on it. Without settings `lists` is undefined here, not an empty object.
  const context = useSteadyValue<PurposeContext>({ lists: settings && lists, jobId, designType })
  const ownZones = useSteadyValue(custom)
  // Whatever `setPurposeContext` returns is taken by React as the cleanup, so it has to be a
  // function or nothing.
  useEffect(() => setPurposeContext(controller.trelvo, { ...context, readOnly }), [controller, context, readOnly])

  const { pages, placementsOf, previewedPlacementsOf, viewsOf, hasZones } = usePlacedPages(
    controller,
    context,
    anyPlacement,
  )
  const selected = useSelectedPage(controller, pages)
  const choices = useAfterEdits(controller.engine, () => choicesOf(controller, selected.page, context))
  // The preview's own selection follows in any case, the editor's only where it may be edited. If
  // the page can't be brought into sight, that is merely logged, as the selection stands by then.
  const goTo = (page: BlockId) => {
    selected.select(page)
    if (!readOnly) selectPage(controller, page)
    controller.view.fit(page).catch((error) => console.warn('[brisel] the page was not brought into sight', error))
  }
  const preview = usePreviewPanel(
    { pages, selected, viewsOf, pageOfSelection: () => pageOfSelection(controller), goTo },
    previewRequest,
    tabId ?? undefined,
  )

  // The panel stands beside the canvas, which says first how much room there is.
  const [room, setRoom] = useState<number>()
  // With no page left to preview the panel counts as closed, though `preview.open` itself is not
  // changed by this.
  const isOpen = preview.open && viewsOf.size > 0
  // Zero gives the room back, both before a width is known and on unmount. Going from 300 to 400
  // passes 0 in between, because the cleanup runs before the next effect.
  useEffect(() => {
    controller.view.keepRightFree(room ?? 0)
    return () => controller.view.keepRightFree(0)
  }, [controller, room])

  // A function, so that the panel's element is made only when the editor is visible and the
  // preview open.
  const panel = () => (
    <PlacementPreviewHost
      controller={controller}
      placementsOf={previewedPlacementsOf}
      pages={pages}
      page={selected.page}
      previewable={[...viewsOf.keys()]}
      overview={preview.overview}
      missing={preview.missing}
      designId={resourceScope}
      tabId={tabId ?? undefined}
      name={title}
      ready={room !== undefined}
      want={preview.want}
      onOpen={preview.openPage}
      onBack={preview.showAll}
      onClose={preview.close}
      onRoom={setRoom}
      onShown={preview.noteView}
    />
  )
  // Doesn't ask whether zones are shown: the menu has to remain while they are hidden, or nobody
  // could switch them on again there.
  const hasOverlay = hasZones || !!ownZones?.length
  return (
    <>
      {visible && showsZones && hasOverlay && (
        <SafeZoneOverlay controller={controller} placementsOf={placementsOf} custom={ownZones} within={within} />
      )}
      {controls({
        safeZones: hasOverlay
          ? {
              show: showsZones,
              onChange: setShowZones,
              set: choices && {
                ...choices,
                // Hidden zones are switched on only after a tick that `tickPlacement` confirms, so
                // that its effect can be seen. A refused tick leaves the setting as it was.
                onTick(target) {
                  if (readOnly || !tickPlacement(controller.engine, selected.page, context, target)) return
                  if (!showsZones) setShowZones(true)
                },
              },
            }
          : undefined,
        placement:
          viewsOf.size > 0
            ? {
                open: isOpen,
                count: pages.length > 1 ? viewsOf.size : undefined,
                onToggle: preview.toggle,
                panel: visible && isOpen && panel(),
                room: room ?? 0,
              }
            : undefined,
      })}
    </>
  )
}

/**
 * Gives undefined without a page, or for one that is no longer valid, before the engine is asked
 * about it. The menu then gets no `set`.
 */
function choicesOf(
  { engine }: PreviewedEditor,
  page: BlockId | undefined,
  context: PurposeContext,
): CategoryChoices | undefined {
  if (page === undefined || !engine.block.isValid(page)) return undefined
  return categoryChoices(pagePurposeOf(engine, page, context).purpose, pageSizeOf(engine, page))
}
