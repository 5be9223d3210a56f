/**
 * The reference tables are built as three scripts, which differ in a few rows:
 * - live: the application's own, the one that its page loads
 * - shared: the one in the shared resources folder
 * - core: the oldest, in the core folder
 */
export type Copy = 'live' | 'shared' | 'core'

/** The script that is being built. Tests and tools that import the tables get the live ones. */
export const copy: Copy = import.meta.env?.REFERENCE_COPY ?? 'live'
