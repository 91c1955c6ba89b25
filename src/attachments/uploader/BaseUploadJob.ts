import { uploadNonResumably } from './nonResumableUpload';
import { uploadResumably } from './resumableUpload';
import { inPlace } from './uploadPlaces';
import type { ResumeData, UploadFile, UploadOptions, UploadService } from './uploadTask';

/** A paused upload with all that it takes to go on with it, in another job. */
export type UploadResumeInfo = Omit<UploadOptions, 'preferredUploadMethod'> & {
  initialUploadMethod: UploadOptions['preferredUploadMethod'];
  file: UploadFile;
  resumeData?: ResumeData;
};

export type UploadResult =
  | { type: 'success'; uploadedUrl: string }
  | { type: 'canceled' }
  | { type: 'paused'; resumeInfo: UploadResumeInfo };

/** "resume" comes at each start, "progress" with a fraction from 0 to 1. */
type UploadEvent = 'resume' | 'progress';
type Listener = (progress: number) => void;

/** One file on its way to the service. A job that failed can be started again. */
export class BaseUploadJob {
  private readonly abort = new AbortController();
  private readonly listeners: Record<UploadEvent, Listener[]> = { resume: [], progress: [] };
  private stopped?: UploadResult;

  constructor(
    private readonly service: UploadService,
    private readonly file: UploadFile,
    private readonly options: UploadOptions,
    private readonly resumeData: ResumeData = {},
  ) {}

  addEventListener = (event: UploadEvent, listener: Listener) => {
    this.listeners[event].push(listener);
  };

  cancel = () => this.stop({ type: 'canceled' });

  pause = () => {
    const { file, resumeData } = this;
    const { preferredUploadMethod: initialUploadMethod, ...options } = this.options;
    const resumeInfo = { ...options, initialUploadMethod, file, resumeData };
    this.stop({ type: 'paused', resumeInfo });
  };

  /** Fails with the reason when the file could not be stored. */
  async start(): Promise<UploadResult> {
    if (this.stopped) return this.stopped;
    this.tell('resume', 0);
    const stopped = new Promise<UploadResult>((resolve) =>
      this.abort.signal.addEventListener('abort', () => resolve(this.stopped!)),
    );
    // Whoever gives up neither waits for a place nor keeps one.
    const end = inPlace(async () => this.stopped ?? Promise.race([stopped, this.run()]));
    return Promise.race([stopped, end]);
  }

  private stop(result: UploadResult) {
    this.stopped ??= result;
    this.abort.abort();
  }

  private async run(): Promise<UploadResult> {
    const { service, file, options, resumeData, abort } = this;
    const isWhole = options.preferredUploadMethod === 'non-resumable';
    const uploadedUrl = await (isWhole ? uploadNonResumably : uploadResumably)({
      service,
      file,
      options,
      resumeData,
      signal: abort.signal,
      onProgress: (progress) => this.tell('progress', progress),
    });
    return { type: 'success', uploadedUrl };
  }

  private tell(event: UploadEvent, progress: number) {
    if (this.abort.signal.aborted) return;
    for (const listener of this.listeners[event]) listener(progress);
  }
}
