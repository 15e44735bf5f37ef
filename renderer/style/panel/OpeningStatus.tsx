import { useEffect, useState } from 'react'
import { DraftingStatus } from 'renderer/chat/stage'

const closingTime = 240

/** Stands in the sheet's place until something of the style was found, and fades away then. */
export function OpeningStatus({ open, title }: { readonly open: boolean; readonly title: string }) {
  const [shownTitle, setShownTitle] = useState(open ? title : '')
  if (open && shownTitle !== title) setShownTitle(title)
  useEffect(() => {
    if (open) return undefined
    const timer = setTimeout(() => setShownTitle(''), closingTime)
    return () => clearTimeout(timer)
  }, [open])
  if (!shownTitle) return null
  return (
    <div className="creating-status style-opening" role="status" data-open={open} aria-hidden={!open} inert={!open}>
      <DraftingStatus title={shownTitle} />
    </div>
  )
}
