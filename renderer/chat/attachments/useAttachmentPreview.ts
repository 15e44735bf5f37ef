import { useEffect, useState } from 'react'
import { type AttachmentPreview, type AttachmentSource, invoke } from 'renderer/bridge'
import { attachmentKey } from 'renderer/rules'

interface KnownPreview {
  readonly answer: Promise<AttachmentPreview | null>
  /** There as soon as the answer is, so that a thumbnail drawn again shows its picture at once. */
  settled?: AttachmentPreview
}

/** One entry an attachment for the window's life. An attachment without a preview is asked about again next time. */
const previews = new Map<string, KnownPreview>()

function askPreview(key: string, source: AttachmentSource): KnownPreview {
  const known = previews.get(key)
  if (known) return known
  const entry: KnownPreview = { answer: invoke('attachmentPreview', source).catch(() => null) }
  previews.set(key, entry)
  entry.answer.then((preview) => {
    if (preview) entry.settled = preview
    else previews.delete(key)
  })
  return entry
}

export function useAttachmentPreview(source: AttachmentSource | null | undefined): AttachmentPreview | null {
  const key = source && attachmentKey(source)
  const [answered, setAnswered] = useState<{ readonly key: string; readonly preview: AttachmentPreview | null }>()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the key says all of the source
  useEffect(() => {
    if (!source || !key) return
    let wanted = true
    askPreview(key, source).answer.then((preview) => {
      if (wanted) setAnswered({ key, preview })
    })
    return () => {
      wanted = false
    }
  }, [key])
  if (!key) return null
  return answered?.key === key ? answered.preview : (previews.get(key)?.settled ?? null)
}
