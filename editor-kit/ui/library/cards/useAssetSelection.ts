/*
 * Keeps track of which assets are being handed on, in a ref that decides at once and a state
 * copied from it for rendering.
 */
import { useStableCallback } from 'basics/react'
import type { ResultAsset } from 'editor-kit/module'
import { useCallback, useEffect, useRef, useState } from 'react'

export type SelectAsset = (asset: ResultAsset) => unknown

/** Hands chosen assets on, each once until that is done. */
export function useAssetSelection({ onSelect }: { readonly onSelect?: SelectAsset }) {
  const [adding, setAdding] = useState<ReadonlySet<string>>(new Set())
  /** Two presses may come before anything renders. */
  const running = useRef(new Set<string>())
  const isMounted = useRef(true)
  useEffect(() => {
    isMounted.current = true
    return () => {
      isMounted.current = false
    }
  }, [])
  const show = () => {
    // React ignores a set that is the same object, so each change is shown as a new copy.
    if (isMounted.current) setAdding(new Set(running.current))
  }
  const select = useStableCallback(async (asset: ResultAsset) => {
    if (!onSelect || running.current.has(asset.id)) return
    running.current.add(asset.id)
    show()
    try {
      await onSelect(asset)
    } finally {
      // Runs after a failure too, so the asset can be chosen again; the error still reaches
      // whoever awaits select.
      running.current.delete(asset.id)
      show()
    }
  })
  const handleSelect = useCallback((asset: ResultAsset) => () => select(asset), [select])
  return { isAdding: (assetId: string) => adding.has(assetId), handleSelect }
}
