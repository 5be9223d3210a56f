import { logger as own } from '#core/services/logger'

/** What is written to the browser's console. A level can be switched off at any time, for every instance at once. */
export const levels = { LOG: true, DEBUG: true, ERROR: true, INFO: true, PRINT: true }

const write = (level: keyof typeof levels, caption: string) => (value: unknown) => {
  if (levels[level]) console.log(`${caption}: ${value}`)
}

export class Console {
  log = write('LOG', 'Log')
  debug = write('DEBUG', 'Debug')
  error = write('ERROR', 'Error')
  info = write('INFO', 'Info')

  /** As it is, so that the console can open it. */
  print(value: unknown): void {
    if (levels.PRINT) console.log(value)
  }
}
export const Logger = new Console()
export const log = new Console()

const streams = { LOG: 'log', DEBUG: 'debug', INFO: 'info', WARN: 'info' } as const

const writeAs = (level: keyof typeof streams) => (value: unknown) => {
  if (logger[level]) console[streams[level]](value)
}

/** The portal's own logger, with the levels that its screens do without. Each has its switch, such as `logger.WARN`. */
export const logger = Object.assign(own, {
  LOG: true,
  DEBUG: true,
  INFO: true,
  WARN: true,
  log: writeAs('LOG'),
  debug: writeAs('DEBUG'),
  info: writeAs('INFO'),
  warn: writeAs('WARN'),
})
