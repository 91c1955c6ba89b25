import { startCrashReports } from '@/core/reporting/crashReports';
import { productAnalytics } from '@/core/reporting/productAnalytics';

productAnalytics.initialize();
startCrashReports();
