import { useStableCallback } from 'basics/react'
import type { BlockId } from 'editor-kit/module'
import { useEditorEngine } from 'editor-kit/ui/editor-context'
import { ThumbnailCacheContext, type ThumbnailJob } from 'editor-kit/ui/frame'
import { type RefObject, useContext, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { type ClipPicture, makePicture, type PicturePlan } from './makePicture'
import { showTogether } from './showTogether'

/** Milliseconds after which it is shown that a picture is being made. Most are there sooner, and hundreds may come one after the other. */
const patience = 300

/**
 * The latest picture of a clip, which is made anew in the timeline's turn whenever the plan or the design changes, and whether the
 * first one is just being made.
 * @param probe The element whose sight decides whether it is worth making.
 */
export function useClipPicture<Plan extends PicturePlan>(
  block: BlockId,
  plan: Plan | undefined,
  probe: RefObject<Element | null>,
): readonly [picture: (ClipPicture & { readonly plan: Plan }) | undefined, isMaking: boolean] {
  type Picture = ClipPicture & { readonly plan: Plan }
  const engine = useEditorEngine()
  const cache = useContext(ThumbnailCacheContext)
  const [picture, setPicture] = useState(() => cache?.picture(block)?.value as Picture | undefined)

  const [isMaking, setMaking] = useState(false)

  const start = useStableCallback<ThumbnailJob['start']>((done) => {
    if (!plan || !engine.block.isValid(block)) {
      done(false)
      return () => {}
    }
    const timer = setTimeout(setMaking, patience, true)
    const end = () => {
      clearTimeout(timer)
      setMaking(false)
    }
    const cancel = makePicture(engine, block, plan, (made, hasFailed) => {
      const next = { ...made, plan }
      clearTimeout(timer)
      showTogether(() => {
        setPicture(next)
        setMaking(false)
      })
      if (!hasFailed) cache?.keepPicture(block, next)
      done(hasFailed)
    })
    return () => {
      end()
      cancel()
    }
  })
  const job = useMemo((): ThumbnailJob => ({ block, start }), [block, start])
  const signature = plan?.signature
  const known = useRef(signature)
  useLayoutEffect(() => {
    if (!cache || !probe.current) return
    const kept = cache.picture(block)
    const isCurrent = kept?.isCurrent && (kept.value as Picture).signature === known.current
    cache.addJob(job, probe.current, !isCurrent)
    return () => cache.removeJob(job)
  }, [cache, job, block, probe])
  useEffect(() => {
    if (known.current === signature) return
    known.current = signature
    cache?.invalidate(job)
  }, [cache, job, signature])
  return [picture, isMaking && !picture]
}
