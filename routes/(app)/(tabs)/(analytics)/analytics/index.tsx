export { AnalyticsScreen as default } from '@/modules/analytics/components/analytics-screen';
