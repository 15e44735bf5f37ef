import { type EditorAPI, tryOrUndefined } from 'editor-kit/api'
import type { EngineConfig } from '../configuration/EngineConfig'
import { compileEngine } from '../loading/loadEngine'
import { maxWasmMemoryMegabytes } from '../loading/maxWasmMemoryMegabytes'
import type { ExportEngineConfig, ExportWorkerOptions } from './messages'

/** The part of the configuration that a second engine takes over. Functions and canvases can't travel. */
export async function exportWorkerConfig(config: EngineConfig): Promise<ExportEngineConfig> {
  const { baseURL, core, role, presets, featureFlags, forceWebGL1, audioOutput } = config
  return {
    baseURL,
    core,
    role,
    presets,
    featureFlags,
    forceWebGL1,
    audioOutput,
    wasmMemoryMaximumMegabytes: maxWasmMemoryMegabytes(),
    // A worker that can't have it reads the module itself, and says what is wrong with it.
    compiledEngine: await compileEngine(config).catch(() => undefined),
  }
}

type Settings = Pick<ExportWorkerOptions, 'basePath' | 'exportPendingTimeoutSeconds' | 'maxConcurrentRequestsPerHost'>

/** Settings that decide what an export finds, and how long it looks. */
function exportWorkerSettings(editor: EditorAPI): Settings {
  return {
    basePath: editor.getSettingString('basePath'),
    exportPendingTimeoutSeconds: tryOrUndefined(() => editor.getSettingFloat('exportPendingTimeoutSeconds')),
    maxConcurrentRequestsPerHost: tryOrUndefined(() => editor.getSettingInt('maxConcurrentRequestsPerHost')),
  }
}

export function applyExportWorkerSettings(editor: EditorAPI, settings: Settings = {}): void {
  const { basePath, exportPendingTimeoutSeconds, maxConcurrentRequestsPerHost } = settings
  if (basePath != null) editor.setSettingString('basePath', basePath)
  if (exportPendingTimeoutSeconds != null) {
    editor.setSettingFloat('exportPendingTimeoutSeconds', exportPendingTimeoutSeconds)
  }
  if (maxConcurrentRequestsPerHost != null) {
    editor.setSettingInt('maxConcurrentRequestsPerHost', maxConcurrentRequestsPerHost)
  }
}

/** Everything of the window's editor that a second engine needs beside the scene. */
export function gatherWorkerOptions(editor: EditorAPI): ExportWorkerOptions {
  return {
    uriResolver: editor.getURIResolver()?.toString(),
    uriResolverAsync: editor.getURIResolverAsync()?.toString(),
    buffers: editor.cloneBuffers(),
    ...exportWorkerSettings(editor),
    trackingMetadata: tryOrUndefined(() => editor.getTrackingMetadata()),
  }
}
