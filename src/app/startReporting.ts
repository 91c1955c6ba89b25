import { startCrashReports } from '@/core/reporting/crashReports';

startCrashReports();
